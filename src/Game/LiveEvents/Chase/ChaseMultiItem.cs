using System.Globalization;

namespace Game;

/// <summary>Says for how long things to collect count several times.</summary>
public sealed class ChaseMultiItem : Component
{
    [Authored] internal ChaseThemeImage _chaseImage = null!;
    [Authored] internal Text _lbl_time = null!;
    [Authored] internal Text _lbl_multi = null!;

    public ChaseThemeImage ChaseImage => _chaseImage;

    /// <param name="theme">Its picture follows the running event by itself.</param>
    public void Refresh(string theme, int minutes, int multi) =>
        (_lbl_time.Value, _lbl_multi.Value) = (Describe(minutes), string.Create(CultureInfo.InvariantCulture, $"x{multi}"));

    /// <summary>From an hour and a half on in hours, from a day on in days, with whole tenths.</summary>
    internal static string Describe(int minutes) => minutes switch
    {
        < 90 => string.Create(CultureInfo.InvariantCulture, $"{minutes}m"),
        < 1440 => InTenths(minutes * 10 / 60, 'h'),
        _ => InTenths(minutes / 60 * 10 / 24, 'd'),
    };

    static string InTenths(int tenths, char unit) =>
        string.Create(CultureInfo.InvariantCulture, $"{tenths / 10m:0.#}{unit}");
}
