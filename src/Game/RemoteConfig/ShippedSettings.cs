using Services;

namespace Game;

/// <summary>A copy of the settings with which the game came, for features that go on with them when the studio's are missing.</summary>
public sealed class ShippedSettings : Asset
{
    public const string Address = "RemoteConfig/shipped";

    [Authored] internal Dictionary<string, string> _texts = [];

    /// <summary>Null for what has no copy: without the studio's settings, there is no such feature.</summary>
    public static string? Find(string key) =>
        App.Current.Content.Has(Address) && App.Current.Content.Load<ShippedSettings>(Address)?._texts.GetValueOrDefault(key) is { } text
            ? EventCalendar.Current.Fill(text)
            : null;
}
