/*
 * Leads the player through a lost level on one view whose pages are switched by number. BindUIData
 * opens a revive page, where paying with coins or a skip closes the window. Declining goes through
 * the AreYouSure page when the kFailConfirm test is on, otherwise straight to ShowFailUI.
 * ShowFailUI books the loss, fires the offers and ends on Retry for a normal level or on Fail for
 * other modes. The services found in InitData may be absent, and the listeners added there are
 * taken off again in WinClose.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>
/// A lost level from the first offer to the last word, page after page in one window: the ways back, what is lost without
/// them, and another try or the way home. It follows the same rules as the popups that took its place.
/// </summary>
public sealed class FailMediator : PausingMediator<FailView>
{
    /// <summary>
    /// Show casts a page to its number for the state controller, so the order here has to match the
    /// order of the view's pages: ReviveWithBox is 0 and Fail is 4.
    /// </summary>
    enum Page { ReviveWithBox, Revive, AreYouSure, Retry, Fail }

    public static readonly UIInfo s_view = UIInfo.Of<FailMediator>("Result", "failView", UI.s_popWinMid, mask: EnumMaskStatus.kOnlyShow);

    const string Placement = "Result_Level_Revive";
    const string Confirmation = "level_failed_are_you_sure_revive";

    /// <summary>Before the way home is offered beside another try.</summary>
    const float CloseDelay = 3f;

    LevelRevive? _revive;
    GameAdManager? _gameAdManager;
    QRVVireoOffersBridge? _offers;
    /// <summary>
    /// Set by the first OffersFireFail and not reset here, so one window fires its trigger once.
    /// </summary>
    bool _isOffersFired;

    static GameData Player => GameData.Instance;

    protected override void InitData()
    {
        base.InitData();
        _revive = Find<LevelRevive>();
        _gameAdManager = Find<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME);
        _offers = Find<QRVVireoOffersBridge>(VireoInstaller.SCOPE_NAME);
        // Both listeners need their counterpart in WinClose; without it a closed window would
        // still be called to refresh its labels.
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_PROPS, RefreshBtns);
        CrossCtxEvtManager.AddEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
    }

    protected override void BindUIData()
    {
        // A locked box only changes the page that opens; the buttons and prices are filled in the
        // same way for both.
        Show(LevelRevive.LockedBox != null ? Page.ReviveWithBox : Page.Revive);
        View._purchaseInfo.Construct(Level);
        RefreshBtns(null);
        RefreshVIPBtns();
        View._gift.Show();
        View._bundles.Show(static _ => { }, triggeredBy: "", isReportViewed: true);
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(OnClickClose);
        View._btn_gold.Clicked.Add(OnClickGold);
        View._btn_gold_vip.Clicked.Add(OnClickGoldVIP);
        View._btn_revive_many.Clicked.Add(OnClickGold);
        View._btn_giveup_many.Clicked.Add(ShowFailUI);
        View._btn_close_many.Clicked.Add(ShowFailUI);
        View._btn_retry.Clicked.Add(OnClickRestart);
        View._btn_close_retry.Clicked.Add(OnClickReturn);
        View._btn_return.Clicked.Add(OnClickReturn);
    }

    protected override void WinFocus() => GameSoundMgr.PlayAudio(GameAudioType.Die);

    protected override void WinClose()
    {
        base.WinClose();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_PROPS, RefreshBtns);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PRODUCT_PURCHASED, OnProductPurchased);
    }

    void Show(Page page) => View._state_controller.SwitchPage((int)page);

    /// <summary>
    /// The argument is ignored, so the method serves as an event listener and can also be called
    /// with null for the first fill. The price shows on the revive page and on the AreYouSure page,
    /// and both labels are set together.
    /// </summary>
    void RefreshBtns(object? _) => View._lbl_gold_cost.Value = View._lbl_need.Value = GameUtil.Grouped(LevelRevive.Price);

    void RefreshVIPBtns()
    {
        // Without an ad manager the count is 0 and the button is hidden. With 2 of 3 skips left
        // the label reads "2/3".
        var left = _gameAdManager?.GetVIPLeftRVSkipCount() ?? 0;
        View._btn_gold_vip.Object.SetActive(left > 0);
        View._lbl_gold_vip_skips.Value = string.Create(CultureInfo.InvariantCulture, $"{left}/{_gameAdManager?.GetVIPTotalRVSkipCount()}");
    }

    // It may have been the membership.
    void OnProductPurchased(object? product) => RefreshVIPBtns();

    void OnClickGold()
    {
        // Only a payment that returns true closes the window. A missing service gives null, which
        // fails the comparison and leaves the page open.
        if (_revive?.PayWithCoins(View._purchaseInfo, Placement) == true)
            Close();
    }

    void OnClickGoldVIP()
    {
        if (_revive?.PayWithSkip(View._purchaseInfo, Placement) == true)
            Close();
    }

    void OnClickClose()
    {
        if (GameABTestMgr.IsOn(EGameOption.kFailConfirm))
            ShowLoseUI();
        else
            ShowFailUI();
    }

    void ShowLoseUI()
    {
        Show(Page.AreYouSure);
        // The page is already showing at this point, so a missing level, streak or decoration only
        // leaves out the losses and the report; the buttons still work.
        if (Level == null || Find<WinStreakManager>() is not { } winStreak || Find<DecorationEventGameplayController>() is not { } decoration)
            return;
        // The window stands outside of the scene whose way it shows.
        View._losses._levelProgressBar.Construct(Find<LevelProgressBarUIController>(LobbyUiInstaller.SCOPE_NAME));
        // The losses shown to the player are also the rewards named in the report below, so Show
        // has to run first.
        var lost = View._losses.Show(Level, winStreak, decoration);
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
        {
            IsSingle = true,
            Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
            ProductId = Confirmation,
            PaymentCurrency = VsqPaymentCurrency.hc,
            UIName = "level_failed_are_you_sure_screen",
            PriceGame = LevelRevive.Price,
            Rewards = lost,
            SaleDescription = Confirmation,
            SaleType = "discount",
        });
    }

    // From here on there is no way back, so the loss is booked first.
    void ShowFailUI()
    {
        // A missing service, or a revive that isn't possible, skips the booking only; the offers,
        // the banner and the last page still follow.
        if (_revive is { IsPossible: true })
            Preferences.Current.Together(Book);
        OffersFireFail();
        _gameAdManager?.ShowBanner(false);
        if (Level is { Mode: ELevelMode.kNormal })
            OfferRetry();
        else
            SayGoodbye();
    }

    void Book()
    {
        // The saved play data is deleted and the collected chase boosters are set to 0 before the
        // level announces its confirmed failure.
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        Find<ChaseManager>()?.SetCollectBooster(0);
        Level?.FireLevelFailConfirm();
    }

    void OfferRetry()
    {
        Show(Page.Retry);
        // Another try can be chosen at once, while the way home appears after CloseDelay, 3
        // seconds. The wait is unscaled because this window pauses the game, and it is bound to
        // the view.
        View._btn_close_retry.Object.SetActive(false);
        Motion.After(CloseDelay, () => View._btn_close_retry.Object.SetActive(true)).Unscaled().Bind(View);
        LevelRetryPopup.ReportView();
    }

    void SayGoodbye()
    {
        Show(Page.Fail);
        // The index is read before it is advanced, so this window shows the current caption and
        // the next one gets its successor.
        View._caption.Show(Player.GetFailIconIndex());
        Player.AddFailIconIndex();
    }

    void OnClickRestart()
    {
        // Offers started by OffersFireFail are stopped before leaving, here as well as on the way
        // home.
        _offers?.StopShowOffers();
        LevelRetryPopup.TryAgain();
    }

    void OnClickReturn()
    {
        _offers?.StopShowOffers();
        UIUtility.GotoReturn();
    }

    void OffersFireFail()
    {
        // The flag is set even when there is no offers bridge, so a second call does nothing in
        // either case.
        if (_isOffersFired)
            return;
        _isOffersFired = true;
        _offers?.OffersFireTrigger("BTL_level_fail");
    }
}
