namespace Game;

/// <summary>Finds out how hard a main level should be, from how the player did before.</summary>
static class PlayModeRules
{
    /// <summary>A level that was failed gets easier with the failures.</summary>
    public static EGamePlayMode AfterFailures(LevelInfo info, IReadOnlyList<FailDifficultyDefine> steps)
    {
        var step = steps.FirstOrDefault(row => row.Id == info.Difficulty);
        return (EGamePlayMode)(step == null ? info.Difficulty : info.FailNum switch
        {
            0 => info.Difficulty,
            1 => step.Fail1,
            2 => step.Fail2,
            3 => step.Fail3,
            4 => step.Fail4,
            5 => step.Fail5,
            _ => step.Fail6,
        });
    }

    /// <summary>The more of the last levels were won at the first attempt, the harder is a new one.</summary>
    public static EGamePlayMode ForFirstAttempt(int levelId, IEnumerable<LevelInfo> history, IReadOnlyList<SuccessDifficultyDefine> steps)
    {
        if (steps.FirstOrDefault(row => row.Lvid >= levelId) is not { Monitor: >= 0 } step)
            return EGamePlayMode.kNormal;
        var score = ScoreBefore(levelId, step.Monitor, history);
        return score <= step.Easy ? EGamePlayMode.kEasy
            : score <= step.Normal ? EGamePlayMode.kNormal
            : score <= step.Hard ? EGamePlayMode.kHard
            : score <= step.Superhard ? EGamePlayMode.kSuperHard
            : EGamePlayMode.kExtraHard;
    }

    /// <summary>The scores of this many levels before one, together; at least of the last.</summary>
    public static int ScoreBefore(int levelId, int count, IEnumerable<LevelInfo> history) => history
        .Where(info => info.LevelId < levelId)
        .OrderByDescending(info => info.LevelId)
        .Take(Math.Max(1, count))
        .Sum(info => info.Score);
}
