namespace Game;

/// <summary>Asks once more, and shows what will be gone: the coins of the level, what was picked up in it, the wins in a row.</summary>
public sealed class LevelLosePopup : ReviveOfferPopup
{
    const string RETRY_POPUP_KEY = "CoreGameplay/level_retry";
    const int MostStreakSteps = 5;

    [Authored] internal RewardItem _goldReward = null!;
    [Authored] internal SceneObject _chaseParent = null!;
    [Authored] internal Text _chaseCount = null!;
    [Authored] internal RewardItem _tokens = null!;
    [Authored] internal WinStreakLoseAnimation _winStreakParent = null!;
    [Authored] internal SceneObject _dailyLevelStreakParent = null!;

    /// <summary>What a win would have brought nearer.</summary>
    [Authored] internal SceneObject _progressParent = null!;
    [Authored] internal LevelSegmentedProgressBar _levelProgressBar = null!;

    GameplayContext _gameplayContext = null!;
    WinStreakManager _winStreakManager = null!;
    DailyLevelStreakManager _dailyLevelStreakManager = null!;
    DecorationEventGameplayController _decoration = null!;

    protected override string OfferName => "level_failed_are_you_sure_screen_coins_rv";

    public void Construct(
        GameplayContext gameplayContext, WinStreakManager winStreakManager, DailyLevelStreakManager dailyLevelStreakManager,
        DecorationEventGameplayController decoration) =>
        (_gameplayContext, _winStreakManager, _dailyLevelStreakManager, _decoration) = (gameplayContext, winStreakManager, dailyLevelStreakManager, decoration);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _progressParent.SetActive(_gameplayContext.CurLevelWinProgress > 0);
        if (_progressParent.IsActive)
            _levelProgressBar.Show();
        List<RewardData> lost = [];
        ShowChase(lost);
        ShowWinStreak(lost);
        ShowTokens();
        _dailyLevelStreakParent.SetActive(_dailyLevelStreakManager.IsEventActiveForPlayer);
        RewardData coins = new(ERewardType.kGold, _gameplayContext.Reward);
        _goldReward.Show(coins);
        ReportView([.. lost, coins]);
    }

    protected override void OnGivenUp()
    {
        _dailyLevelStreakManager.OnLevelFailed();
        if (!_dailyLevelStreakManager.TryShowMainPopupForLevelResult(won: false, OfferRetry))
            OfferRetry();
    }

    void OfferRetry() => Popups.ShowPopup(new PopupData(RETRY_POPUP_KEY)).Forget();

    void ShowChase(List<RewardData> lost)
    {
        var count = _gameplayContext.CurChaseCollectTarget;
        _chaseParent.SetActive(count > 0);
        _chaseCount.Value = $"{count}";
        if (count > 0)
            lost.Add(new(ERewardType.kChaseCollect, count));
    }

    void ShowTokens()
    {
        _tokens.Object.SetActive(_decoration.AvailableAmount > 0);
        if (!_tokens.Object.IsActive)
            return;
        _tokens.Amount!.Value = $"{_decoration.AvailableAmount}";
        UIUtility.LoadAddressableSprite(_tokens.Icon, _decoration.TokenAddress);
    }

    void ShowWinStreak(List<RewardData> lost)
    {
        var isLost = _winStreakManager.CheckWinStreakResettable();
        _winStreakParent.Object.SetActive(isLost);
        if (!isLost)
            return;
        _winStreakParent.Init(_winStreakManager.GetWinStreakStageTotalCount(), Math.Min(_winStreakManager.GetWinStreakCount(), MostStreakSteps));
        lost.Add(new(ERewardType.kXRay, 1));
    }
}
