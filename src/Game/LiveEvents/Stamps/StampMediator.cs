using System.Globalization;
using Newtonsoft.Json;
using Runtime;

namespace Game;

/// <summary>Shows the stamp card. A full one pays its coins, and turns into the next.</summary>
public sealed class StampMediator : PausingMediator<StampView>
{
    public static readonly UIInfo s_view = UIInfo.Of<StampMediator>("Stamp", "stampView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    const int CoinsPerPicture = 10;
    const float RestSeconds = 0.5f;

    Visit _visit = null!;
    bool _isClick;
    Motion? _tw;

    StampManager Card => _visit.Card;

    static GameData Player => GameData.Instance;

    /// <param name="callback">Called once: when the window has closed, or at once when there is none.</param>
    /// <param name="showCloseBtn">Without it, the window stays until the player has taken the coins.</param>
    public static void Show(StampManager card, Action? callback = null, bool showCloseBtn = true)
    {
        // The player may be looking at the card already; whoever waits for it needs a window of their own.
        UIManager.Instance.CloseUI(s_view);
        Open(s_view, callback, new Visit(card, showCloseBtn));
    }

    protected override void InitData()
    {
        base.InitData();
        _visit = (Visit)View.Data!;
    }

    protected override void BindUIData()
    {
        CountDown();
        View._btn_close.Object.SetActive(_visit.HasClose);
        RefreshUI();
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
        {
            IsSingle = true,
            Source = VsqSource.main_level,
            ProductId = string.Create(CultureInfo.InvariantCulture, $"stamp_circle_{Card.CurrentCircle}"),
            PaymentCurrency = VsqPaymentCurrency.free,
            UIName = Card.CurrentEventId,
            Rewards = [new(ERewardType.kGold, Card.GetCurrentRewardNum())],
            SaleDescription = "stamp card reward",
            SaleType = "discount",
        });
    }

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(OnClickClose);
        View._btn_claim.Clicked.Add(OnClickClaim);
        View._countdownTimer.TimerEnded.Add(OnTimerEnd);
        View.Turned += RefreshUI;
    }

    protected override void WinClose()
    {
        base.WinClose();
        _tw?.Stop();
        Player.SetPropNotifyEnabled(true);
    }

    void RefreshUI()
    {
        var (target, stamps, isFull) = (Card.GetCurrentTotalStamp(), Card.CurrentNum, Card.CheckFinishCircle());
        View._grey.SetGrey(!isFull);
        View._fx_star.SetActive(isFull);
        View._lbl_rewardNum.Value = $"x{GameUtil.Grouped(Card.GetCurrentRewardNum())}";
        View._lbl_progress.Value = string.Create(CultureInfo.InvariantCulture, $"{Card.NumOnCard}/{target}");
        View._slider_progress.FillAmount = target < 1 ? 0f : Math.Clamp((float)stamps / target, 0f, 1f);
        View._pl_unlock.Show(target, stamps, Card.SeenNum);
        Card.SeenNum = stamps;
    }

    void OnClickClose()
    {
        if (!_isClick)
            Close();
    }

    // The coins are the player's before they fly, and counted when they have landed.
    void OnClickClaim()
    {
        if (_isClick || !Card.CheckFinishCircle())
            return;
        _isClick = true;
        Player.SetPropNotifyEnabled(false);
        var circle = Card.CurrentCircle;
        var coins = Card.ClaimCircle();
        View._grey.SetGrey(true);
        View._fx_star.SetActive(false);
        var flight = View._currency_collect;
        flight.cnt = Math.Clamp(coins / CoinsPerPicture, 1, flight.maxIcon);
        flight.PlayCurrencyFly(() =>
        {
            Player.SetPropNotifyEnabled(true);
            _tw = Motion.After(RestSeconds, GoOn).Unscaled().Bind(View);
        });
        VsqAnalyticsMgr.Instance.Collect(
            VsqTriggeredBy.manual, _visit.HasClose ? VsqSource.stamp_card_widget : VsqSource.stamp_card_popup, VsqPaymentCurrency.hc, Card.CurrentEventId, "single",
            coins, 0, 0, JsonConvert.SerializeObject(new { hc = coins }), string.Create(CultureInfo.InvariantCulture, $"cycle_{circle:00}"));
    }

    void GoOn()
    {
        _isClick = false;
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.UPDATE_STAMP_STATE);
        if (Card.CheckActivity() && _visit.HasClose)
            View._motions.SetTrigger("Turn");
        else
            Close();
    }

    void CountDown() => View._countdownTimer.StartTimer((float)Card.GetDeadline().TotalSeconds);

    // The clock may have been put back meanwhile. A card that is over has paid by itself, and nothing else would close it.
    void OnTimerEnd()
    {
        if (Card.GetDeadline() > TimeSpan.Zero)
            CountDown();
        else
            Close();
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.UPDATE_STAMP_STATE);
    }

    sealed record Visit(StampManager Card, bool HasClose);
}
