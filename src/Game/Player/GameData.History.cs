using Runtime;

namespace Game;

/// <summary>How the main levels went, how hard the next one is therefore, and how many were won a day.</summary>
public sealed partial class GameData
{
    const int DaysKept = 7;

    readonly StoredRecord<LevelInfo[]> _levelInfos = new("levelInfos", static () => []);
    readonly StoredRecord<int[]> _lastD7Levels = new("lastD7Levels", static () => []);

    public IReadOnlyList<LevelInfo> GetLevelInfos() => _levelInfos.Value;

    /// <summary>Books an attempt at a main level; others aren't kept.</summary>
    public void SetLevelInfos(int levelId, bool isSuccess, EGamePlayMode gamePlayMode, ELevelMode levelMode)
    {
        if (levelMode != ELevelMode.kNormal)
            return;
        var infos = _levelInfos.Value;
        var index = Array.FindIndex(infos, info => info.LevelId == levelId);
        _levelInfos.Value = index < 0
            ? [.. infos, new(levelId, isSuccess ? 1 : 0, isSuccess ? 0 : 1, (int)gamePlayMode)]
            : [.. infos[..index], infos[index] with { FailNum = isSuccess ? 0 : infos[index].FailNum + 1 }, .. infos[(index + 1)..]];
    }

    public int GetFailNr(int levelId) => Find(levelId)?.FailNum ?? 0;

    /// <summary>Whether the level was never tried.</summary>
    public bool IsNewDifficultyLevel(int levelId) => Find(levelId) == null;

    /// <summary>How many of this many levels before the current one were won at the first attempt.</summary>
    public int GetLevelScores(int num) => CurId <= num ? 0 : PlayModeRules.ScoreBefore(CurId, num, _levelInfos.Value);

    /// <summary>How hard a level is for this player: a new one by how the last ones went, a failed one easier with time.</summary>
    public EGamePlayMode GetLevelGamePlayMode(int levelId)
    {
        var config = DifficultyConfig.Read();
        if (!config.IsEnabled)
            return EGamePlayMode.kNormal;
        return Find(levelId) is { } failed
            ? PlayModeRules.AfterFailures(failed, config.AfterFailures)
            : PlayModeRules.ForFirstAttempt(levelId, _levelInfos.Value, config.AfterSuccesses);
    }

    // Main levels won today and on the two days of play before; a day without play doesn't count.
    public int GetLastD0Levels() => Stored.GetInt("lastD0Levels");
    public void SetLastD0Levels(int count) => Stored.SetInt("lastD0Levels", count);
    public int GetLastD1Levels() => Stored.GetInt("lastD1Levels");
    public void SetLastD1Levels(int count) => Stored.SetInt("lastD1Levels", count);
    public int GetLastD2Levels() => Stored.GetInt("lastD2Levels");
    public void SetLastD2Levels(int count) => Stored.SetInt("lastD2Levels", count);

    /// <summary>Adds a day of play to the last seven.</summary>
    public void SetD7Levels(int count) => _lastD7Levels.Value = [count, .. _lastD7Levels.Value.Take(DaysKept - 1)];

    public float GetD7AvgLevels() => _lastD7Levels.Value is { Length: > 0 } days ? (float)days.Average() : 0f;

    // The result screens show their pictures in turn.
    public int GetFailIconIndex() => Stored.GetInt("failIconIndex");
    public void AddFailIconIndex() => Stored.SetInt("failIconIndex", GetFailIconIndex() + 1);
    public int GetVictoryIconIndex() => Stored.GetInt("victoryIconIndex");
    public void AddVictoryIconIndex() => Stored.SetInt("victoryIconIndex", GetVictoryIconIndex() + 1);

    LevelInfo? Find(int levelId) => Array.Find(_levelInfos.Value, info => info.LevelId == levelId);

    void RotateDays(bool hasPlayedBefore)
    {
        if (hasPlayedBefore)
            SetD7Levels(GetLastD0Levels());
        SetLastD2Levels(GetLastD1Levels());
        SetLastD1Levels(GetLastD0Levels());
        SetLastD0Levels(0);
    }
}
