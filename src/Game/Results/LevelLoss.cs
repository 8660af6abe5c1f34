namespace Game;

/// <summary>What a lost level costs, whether the player has let every way back pass or leaves in the middle.</summary>
public sealed class LevelLoss(GameplayContext context, WinStreakManager winStreak, DailyLevelStreakManager dailyStreak, SeasonManager seasons)
{
    static GameData Player => GameData.Instance;

    /// <summary>How often a level was lost since it was last won. Each mode counts its own.</summary>
    public static int CountOf(GameplayContext level) => level.Mode switch
    {
        ELevelMode.kTheme => ThemeMgr.Instance.CurrentActivity?.GetFailCount() ?? 0,
        ELevelMode.kChallenge => ChallengeManager.Instance.GetFailCount(),
        _ => Player.GetFailNr(level.Id),
    };

    /// <summary>To be called in a stored step.</summary>
    /// <param name="isGivenUp">The player leaves of their own will. Beside the main road that costs nothing but the try.</param>
    public void Book(bool isGivenUp)
    {
        if (!isGivenUp || context.Mode == ELevelMode.kNormal)
        {
            winStreak.ResetWinStreak();
            dailyStreak.OnLevelFailed();
        }
        switch (context.Mode)
        {
            case ELevelMode.kTheme:
                ThemeMgr.Instance.CurrentActivity?.AddFail();
                break;
            case ELevelMode.kChallenge:
                ChallengeManager.Instance.OnChallengeFailed();
                break;
            case ELevelMode.kNormal:
                Player.SetLevelInfos(context.Id, isSuccess: false, context.CurGamePlayMode, context.Mode);
                Player.ClearCurWinTimes();
                seasons.AddFinishLevelNum(win: false);
                break;
        }
    }
}
