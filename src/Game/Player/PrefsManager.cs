/*
 * Hands each call to the store that GameData and SignInManager use directly, so a key written here
 * is the same entry they read.
 */
namespace Game;

/// <summary>Passes everything on to the engine's <see cref="Preferences"/>.</summary>
public sealed class PrefsManager : IPrefsManager
{
    static Preferences Stored => Preferences.Current;

    public void SetInt(string key, int val) => Stored.SetInt(key, val);
    public void SetFloat(string key, float val) => Stored.SetFloat(key, val);
    public void SetString(string key, string val) => Stored.SetText(key, val);

    /// <summary>
    /// Asks HasKey first, so a stored 0 comes back as 0 and only an absent key gives null.
    /// </summary>
    public int? GetInt(string key) => HasKey(key) ? Stored.GetInt(key) : null;
    public int GetInt(string key, int defaultValue) => Stored.GetInt(key, defaultValue);
    public float? GetFloat(string key) => HasKey(key) ? Stored.GetFloat(key) : null;
    public string? GetString(string key) => HasKey(key) ? Stored.GetText(key) : null;
    public string GetString(string key, string defaultValue) => Stored.GetText(key, defaultValue);

    public bool HasKey(string key) => Stored.Has(key);
    public void RemoveKey(string key) => Stored.Delete(key);
    /// <summary>
    /// Win boxes and the sign-in card go too.
    /// </summary>
    public void RemoveAll() => Stored.DeleteAll();
}
