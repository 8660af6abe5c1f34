namespace Game;

/// <summary>The stored values of the player, for services that get them handed in.</summary>
public interface IPrefsManager
{
    void SetInt(string key, int val);
    void SetFloat(string key, float val);
    void SetString(string key, string val);

    /// <summary>Null when nothing is stored.</summary>
    int? GetInt(string key);
    int GetInt(string key, int defaultValue);
    float? GetFloat(string key);
    string? GetString(string key);
    string GetString(string key, string defaultValue);

    bool HasKey(string key);
    void RemoveKey(string key);

    /// <summary>Removes everything, also what others stored.</summary>
    void RemoveAll();
}
