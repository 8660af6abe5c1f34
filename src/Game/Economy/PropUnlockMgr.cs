/*
 * Holds the remotely read level at which each booster opens, and a saved flag per booster for its
 * introduction. PropUnlockWrapper compares the level with the player's current one and checks the
 * flag before introducing anything.
 */
using System.Globalization;
using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>From which level on the player has each booster, and which of them they were shown.</summary>
public sealed class PropUnlockMgr : Singleton<PropUnlockMgr>
{
    readonly RemoteSettings<BoosterUnlockConfig> _settings = new("unlock_boosters");

    PropUnlockMgr() { }

    public void Begin() => _settings.Read();

    /// <summary>
    /// Other types give 0, which PropUnlockWrapper treats as open from level 0 on.
    /// </summary>
    public int GetUnlockLevel(EPropType type) => type switch
    {
        EPropType.kAddHole => _settings.Value.HoleUnlockLevel,
        EPropType.kRefresh => _settings.Value.RefreshUnlockLevel,
        EPropType.kCleanScrews => _settings.Value.CleanUnlockLevel,
        _ => 0,
    };

    public bool IsUnlockDisplayed(EPropType type) => Preferences.Current.GetInt(KeyOf(type)) == 1;
    public void SetUnlockDisplayed(EPropType type) => Preferences.Current.SetInt(KeyOf(type), 1);

    /// <summary>
    /// The enum's number is part of the saved key, so renumbering EPropType would attach old flags
    /// to other boosters.
    /// </summary>
    static string KeyOf(EPropType type) => string.Create(CultureInfo.InvariantCulture, $"prop_unlock_displayed_{(int)type}");

    sealed class BoosterUnlockConfig
    {
        [JsonProperty("hole_unlock_level")] public int HoleUnlockLevel { get; set; } = 2;
        [JsonProperty("refresh_unlock_level")] public int RefreshUnlockLevel { get; set; } = 4;
        [JsonProperty("clean_unlock_level")] public int CleanUnlockLevel { get; set; } = 7;
    }
}
