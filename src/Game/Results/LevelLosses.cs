/*
 * Fills the panel of things lost with a level and collects the rewards among them. Show runs one
 * helper per kind; each hides its part when there is nothing to lose. The chase and win streak
 * helpers also add to a shared list, which Show returns with the coins at its end.
 */
namespace Game;

/// <summary>Shows what goes with a lost level: its coins, what was picked up in it, the wins in a row, a step to the next milestone.</summary>
public sealed class LevelLosses : Component
{
    /// <summary>
    /// Upper limit for the steps passed to the animation: a streak of 8 is shown as 5, one of 3 as
    /// 3.
    /// </summary>
    const int MostStreakSteps = 5;

    [Authored] internal RewardItem _goldReward = null!;
    [Authored] internal SceneObject _chaseParent = null!;
    [Authored] internal Text _chaseCount = null!;
    [Authored] internal RewardItem _tokens = null!;
    [Authored] internal WinStreakLoseAnimation _winStreakParent = null!;

    /// <summary>What a win would have brought nearer.</summary>
    [Authored] internal SceneObject _progressParent = null!;
    [Authored] internal LevelSegmentedProgressBar _levelProgressBar = null!;

    /// <returns>The rewards among them, for the reports.</returns>
    public IReadOnlyList<RewardData> Show(GameplayContext level, WinStreakManager winStreak, DecorationEventGameplayController decoration)
    {
        _progressParent.SetActive(level.CurLevelWinProgress > 0);
        if (_progressParent.IsActive)
            _levelProgressBar.Show();
        List<RewardData> lost = [];
        ShowChase(level.CurChaseCollectTarget, lost);
        ShowWinStreak(winStreak, lost);
        // Tokens are shown but not added to the list, so they don't appear in the reports.
        ShowTokens(decoration);
        // Coins are listed even when the level's reward is zero, unlike the other kinds.
        RewardData coins = new(ERewardType.kGold, level.Reward);
        _goldReward.Show(coins);
        return [.. lost, coins];
    }

    void ShowChase(int count, List<RewardData> lost)
    {
        _chaseParent.SetActive(count > 0);
        _chaseCount.Value = $"{count}";
        if (count > 0)
            lost.Add(new(ERewardType.kChaseCollect, count));
    }

    void ShowWinStreak(WinStreakManager winStreak, List<RewardData> lost)
    {
        var isLost = winStreak.CheckWinStreakResettable();
        _winStreakParent.Object.SetActive(isLost);
        // Without a streak to lose, neither the animation is set up nor the X-ray added to the
        // list.
        if (!isLost)
            return;
        _winStreakParent.Init(winStreak.GetWinStreakStageTotalCount(), Math.Min(winStreak.GetWinStreakCount(), MostStreakSteps));
        lost.Add(new(ERewardType.kXRay, 1));
    }

    void ShowTokens(DecorationEventGameplayController decoration)
    {
        _tokens.Object.SetActive(decoration.AvailableAmount > 0);
        // The amount and icon are set only for a visible item, which spares loading a sprite that
        // nobody sees.
        if (!_tokens.Object.IsActive)
            return;
        _tokens.Amount!.Value = $"{decoration.AvailableAmount}";
        UIUtility.LoadAddressableSprite(_tokens.Icon, decoration.TokenAddress);
    }
}
