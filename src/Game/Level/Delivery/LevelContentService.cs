using Runtime;

namespace Game;

/// <summary>
/// Brings the boards of levels, and waits for no download: a level whose board isn't on the device is played on that of
/// another one. A main level that is tried again keeps the board that it had.
/// </summary>
public sealed class LevelContentService(LevelListService levels, IPrefsManager prefs, LevelFallbackSelector fallbacks) : ILevelContentService<SceneObject>
{
    const string LAST_LEVEL_ADDRESS_KEY = "last_level_played_address";
    const string LAST_LEVEL_VALUE_KEY = "last_level_played_value";

    readonly LevelAssetCache<Template> _boards = new(before: 0, after: 1);

    public async Task<SceneObject?> GetAssetAsync(int levelValue, EGameMode gameMode)
    {
        _boards.Release(levelValue, gameMode);
        foreach (var address in BoardsFor(levelValue, gameMode).Distinct())
            if (await _boards.Get(address, levelValue, gameMode) is { } board)
            {
                if (gameMode == EGameMode.Area)
                    Remember(levelValue, address);
                return board.Root;
            }
        return null;
    }

    // The best one first. The next one counts when it can't be loaded.
    IEnumerable<string> BoardsFor(int levelValue, EGameMode gameMode)
    {
        var last = prefs.GetString(LAST_LEVEL_ADDRESS_KEY, "");
        if (gameMode == EGameMode.Area && prefs.GetInt(LAST_LEVEL_VALUE_KEY, -1) == levelValue && AddressablesUtility.HasAssetDownloaded(last))
        {
            Log.Info("[LevelContentService] Using stickiness level");
            yield return last;
        }
        var own = levels.GetAssetAddress(levelValue, gameMode);
        if (AddressablesUtility.HasAssetDownloaded(own))
            yield return own;
        Log.Info($"[LevelContent] Using fallback because of missing {(App.Current.Content.Has(own) ? "asset" : "address")}");
        yield return levels.GetAssetAddress(fallbacks.GetFallback(levelValue), gameMode);
        // That may be the damaged one itself.
        foreach (var level in LevelFallbackSelector.All)
            yield return levels.GetAssetAddress(level, gameMode);
    }

    void Remember(int levelValue, string address) => Preferences.Current.Together(() =>
    {
        prefs.SetInt(LAST_LEVEL_VALUE_KEY, levelValue);
        prefs.SetString(LAST_LEVEL_ADDRESS_KEY, address);
    });
}
