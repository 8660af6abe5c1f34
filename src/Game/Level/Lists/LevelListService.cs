using Runtime;

namespace Game;

/// <summary>
/// Knows which board each level has. The studio can send other lists than those that came with the game. Behind its end a
/// list goes on in groups of five, in an order that is always the same for the same level.
/// </summary>
public sealed class LevelListService(SoLevelListProvider? shipped = null)
{
    const string MainKey = "normalLevelList";
    const string ChallengeKey = "challengeLevelList";
    const string MigratedKey = "flag_level_migration";
    const int GroupSize = 5;

    /// <summary>This position is repeated in the place of the first, which teaches the game.</summary>
    const int InsteadOfFirst = 100;

    /// <summary>An older version had so many levels. Who went further there keeps the boards of the levels just ahead.</summary>
    const int OlderLevelCount = 780;

    readonly StoredRecord<Dictionary<int, int>> _migrated = new("list_level_migration", static () => []);
    LevelListConfig _main = shipped?.AreaLevelList ?? new();
    LevelListConfig _challenges = shipped?.ChallengeLevelList ?? new();
    readonly LevelListConfig _rare = shipped?.RareLevelList ?? new();

    /// <summary>Takes the studio's lists if it sends both.</summary>
    public void Init()
    {
        MigrateUserLevels(GameData.Instance.CurId);
        var none = new LevelListConfig();
        var main = RemoteRecord.Read(MainKey, none);
        var challenges = RemoteRecord.Read(ChallengeKey, none);
        // A level without a board can't be played.
        foreach (var list in new[] { main, challenges })
            list.Levels.RemoveAll(static level => level.AssetAddress == "");
        if (main.Levels.Count > 0 && challenges.Levels.Count > 0)
            (_main, _challenges) = (main, challenges);
    }

    /// <summary>A level, from 1; null when there are none.</summary>
    public LevelListEntry? GetLevelEntry(int level, EGameMode gameMode)
    {
        var levels = LevelsOf(gameMode);
        if (level < 1 || levels.Count == 0)
            return null;
        if (gameMode == EGameMode.Challenges && _rare.Levels.ElementAtOrDefault(level - ThemeAreaDefine.FirstRare) is { } rare)
            return rare;
        if (gameMode == EGameMode.Area)
            level = _migrated.Value.GetValueOrDefault(level - 1, level);
        return levels[PositionOf(level, levels.Count)];
    }

    public string GetAssetAddress(int level, EGameMode gameMode) => GetLevelEntry(level, gameMode)?.AssetAddress ?? "";
    public string GetIconAddress(int level, EGameMode gameMode) => GetLevelEntry(level, gameMode)?.IconAddress ?? "";
    public int GetLevelCount(EGameMode gameMode) => LevelsOf(gameMode).Count;

    /// <summary>Where in a list of this length a level is found.</summary>
    internal static int PositionOf(int level, int count)
    {
        if (level <= count)
            return level - 1;
        var positions = Enumerable.Range(0, count).ToArray();
        positions[0] = Math.Min(InsteadOfFirst, count - 1);
        return GroupShuffle.ShuffleInGroups(positions, GroupSize, seed: level / count)[(level - 1) % count];
    }

    List<LevelListEntry> LevelsOf(EGameMode gameMode) => (gameMode == EGameMode.Area ? _main : _challenges).Levels;

    // Once for each player. Levels are counted from 0 here, and have numbers from 1.
    void MigrateUserLevels(int current)
    {
        if (Preferences.Current.Has(MigratedKey))
            return;
        var ids = GameData.Instance.LevelConfigIds;
        var start = current / GroupSize * GroupSize;
        Preferences.Current.Together(() =>
        {
            if (current <= OlderLevelCount)
            {
                Log.Info("[LevelListService] Migration skipped, user not at beyond the level count");
            }
            else if (ids.Count == 0)
            {
                Log.Warn("[LevelListService] Migration skipped, level config ids list is empty");
            }
            else
            {
                Log.Info($"[LevelListService] Migrating levels.Current = {current}, Start = {start}, End = {start + GroupSize}");
                _migrated.Value = Enumerable.Range(start, GroupSize).ToDictionary(level => level, level => (ids[level % ids.Count] - 1) % 1000 + 1);
            }
            Preferences.Current.SetInt(MigratedKey, 1);
        });
    }
}
