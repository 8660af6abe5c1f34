/*
 * Puts the choice after a lost level: showing it reports a promotion view, and either button
 * closes it and moves the player on. Closing offers help, returns and hides the level UI. Retry
 * restarts the level, except in theme mode with no free try left, where it offers help and returns
 * instead. Construct must come before a retry click, which reads the mode from the context; the
 * offers bridge may stay null.
 */
namespace Game;

/// <summary>The level is lost for good. The player tries again, or closes it and goes back to the lobby.</summary>
public sealed class LevelRetryPopup : PopupView
{
    const string OfferName = "level_failed_retry", ScreenName = "level_failed_retry_screen";

    [Authored] internal Button _retry = null!;

    GameplayContext _gameplayContext = null!;
    QRVVireoOffersBridge? _offers;

    public override string PopupName => "level_fail";

    static GameData Player => GameData.Instance;

    public void Construct(GameplayContext gameplayContext, QRVVireoOffersBridge? offers = null) => (_gameplayContext, _offers) = (gameplayContext, offers);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        ReportView();
    }

    internal static void ReportView() => VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
    {
        TriggeredBy = VsqTriggeredBy.level_failed,
        IsSingle = true,
        Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
        ProductId = OfferName,
        PaymentCurrency = VsqPaymentCurrency.free,
        UIName = ScreenName,
        SaleDescription = OfferName,
        SaleType = "discount",
    });

    internal static void TryAgain()
    {
        // Flow id and mode carry over; only the screen and the trigger change, set before the
        // restart begins.
        Player.SetFlowParams(Player.FlowId, Player.FlowMode, ScreenName, triggeredBy: "retry");
        UIUtility.GotoRestart();
    }

    public override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        _offers?.OfferHelp();
        UIUtility.GotoReturn();
        if (ScopeRegistry.Instance.TryResolveInScope<LevelUIController>(GameplayUiInstaller.SCOPE_NAME, out var level))
            level.Hide();
    }

    protected override void OnCreated() => _retry.Clicked.Add(OnClickRetry);

    void OnClickRetry()
    {
        // Goes to the base, since this class's own override would also return and hide the level
        // UI.
        base.OnCloseButtonPressed();
        // The map offers more tries.
        if (_gameplayContext.Mode == ELevelMode.kTheme && !ThemeMgr.Instance.HasFreeTry)
        {
            _offers?.OfferHelp();
            UIUtility.GotoReturn();
            return;
        }
        _offers?.OfferHelpBeforeLevel();
        TryAgain();
    }
}
