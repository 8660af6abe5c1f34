namespace Game;

/// <summary>Asks once more, and shows what will be gone: the coins of the level, what was picked up in it, the wins in a row.</summary>
public sealed class LevelLosePopup : ReviveOfferPopup
{
    const string RETRY_POPUP_KEY = "CoreGameplay/level_retry";

    [Authored] internal LevelLosses _losses = null!;
    [Authored] internal SceneObject _dailyLevelStreakParent = null!;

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
        _dailyLevelStreakParent.SetActive(_dailyLevelStreakManager.IsEventActiveForPlayer);
        ReportView(_losses.Show(_gameplayContext, _winStreakManager, _decoration));
    }

    // From here on there is no way back, so the loss is booked before anything else is shown.
    protected override void OnGivenUp()
    {
        _gameplayContext.FireLevelFailConfirm();
        if (!_dailyLevelStreakManager.TryShowMainPopupForLevelResult(won: false, OfferRetry))
            OfferRetry();
    }

    void OfferRetry() => Popups.ShowPopup(new PopupData(RETRY_POPUP_KEY)).Forget();
}
