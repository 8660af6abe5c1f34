using System.Globalization;

namespace Services;

/// <summary>
/// Settings that the publisher can change without a new version. On this device they are what was set here; each
/// caller brings the value that holds without one.
/// </summary>
public sealed class RemoteConfig
{
    readonly Dictionary<string, string> _values = [];

    public static RemoteConfig Current => App.Current.State<RemoteConfig>();

    /// <summary>Whom the values were last fetched for.</summary>
    public IReadOnlyDictionary<string, object?> Player { get; private set; } = new Dictionary<string, object?>();

    public string GetConfigValue(string key, string fallback) => _values.GetValueOrDefault(key, fallback);

    public bool GetConfigValue(string key, bool fallback) =>
        _values.TryGetValue(key, out var text) && bool.TryParse(text, out var value) ? value : fallback;

    public int GetConfigValue(string key, int fallback) =>
        _values.TryGetValue(key, out var text) && int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : fallback;

    public void Set(string key, string value) => _values[key] = value;

    /// <summary>Brings the values up to date for a player with these attributes, and tells whether that went well.</summary>
    public async Task<bool> Fetch(IReadOnlyDictionary<string, object?> player)
    {
        Player = player;
        await Frames.Next();
        return true;
    }
}
