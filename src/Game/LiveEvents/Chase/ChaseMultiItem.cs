namespace Game;

/// <summary>A time for which everything that is collected counts several times.</summary>
public sealed class ChaseMultiItem : Component
{
    const int Hour = 60, Day = 24 * Hour;

    [Authored] internal ChaseThemeImage _chaseImage = null!;
    [Authored] internal Text _lbl_time = null!;
    [Authored] internal Text _lbl_multi = null!;

    public ChaseThemeImage ChaseImage => _chaseImage;

    /// <param name="theme">The picture finds it out by itself.</param>
    public void Refresh(string theme, int minutes, int multi) => (_lbl_time.Value, _lbl_multi.Value) = (FormatDuration(minutes), $"x{multi}");

    internal static string FormatDuration(int minutes) => minutes switch
    {
        < 90 => $"{minutes}m",
        < Day => $"{Tenths(minutes / Hour, minutes % Hour * 10 / Hour)}h",
        _ => $"{Tenths(minutes / Day, minutes / Hour % 24 * 10 / 24)}d",
    };

    static string Tenths(int whole, int tenths) => tenths == 0 ? $"{whole}" : $"{whole}.{tenths}";
}
