/*
 * Runs the window of daily gifts. InitData must come first, since it fetches the manager and
 * builds the gifts that Refresh reads. Refresh draws the cards and the box, and on the way Show
 * notes in _claim the gift that can be taken; RefreshButtons then goes by that note. A click leads
 * to SignIn, which asks the manager, hands over the rewards and either celebrates or draws anew.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Shows the week of gifts, and hands over today's: as it is, or doubled for a video. The box at the end is never doubled.</summary>
public sealed class DailyMediator : GameMediator<DailyView>
{
    public static readonly UIInfo s_view = UIInfo.Of<DailyMediator>("Daily", "dailyView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    DailyLoginManager _dailyManager = null!;
    DailyGifts _gifts = null!;

    /// <summary>What can be taken now, and where it lies.</summary>
    (DailyDefine Gift, DailyItem Card)? _claim;

    int BoxDay => View._pl_daily.Length;

    protected override void InitData()
    {
        _dailyManager = (DailyLoginManager)View.Data!;
        _gifts = new(ConfigPool.Get<DailyConfig>().Datas, GameData.Instance.CheckUnlockSkinId);
        CrossCtxEvtManager.AddEvtListener(CrossConst.DAY_CHANGED, OnDayChanged);
    }

    protected override void BindUIData() => Refresh();

    protected override void BindUIEvent()
    {
        View._btn_close.Clicked.Add(Close);
        View._btn_get.Clicked.Add(() => SignIn(1));
        View._btn_rv.AddListener(() => SignIn(2));
    }

    protected override void WinClose() => CrossCtxEvtManager.RemoveEvtListener(CrossConst.DAY_CHANGED, OnDayChanged);

    void OnDayChanged(object? _) => Refresh();

    void Refresh()
    {
        _claim = null;
        // Days count from zero, titles from one. The box has the index after the last card: with
        // six cards, these are 0 to 5 and the box is 6.
        for (var day = 0; day < BoxDay; day++)
            if (_gifts.GetDay(day) is { } gift)
                Show(View._pl_daily[day], day, gift, string.Create(CultureInfo.InvariantCulture, $"DAY {day + 1}"), DailyGifts.GetRewards(gift)[0]);
        // The number stands in the gap, larger.
        if (_gifts.GetBox() is { } box)
            if (DailyGifts.IsSkin(box))
                Show(View._dailyBox, BoxDay, box, "DAY       SPECIAL SKIN", DailyGifts.GetRewards(box)[0]);
            else
                Show(View._dailyBox, BoxDay, box, "DAY       SPECIAL GIFT", seen: null);
        RefreshButtons();
    }

    void Show(DailyItem card, int day, DailyDefine gift, string title, RewardData? seen)
    {
        // Indexes below next are taken, and next itself is open unless today's sign-in is done.
        // With next at 3 and no sign-in yet, 0 to 2 are taken and 3 can be claimed.
        var next = _dailyManager.GetSignInIndex();
        var isClaimable = day == next && !_dailyManager.IsDailySignIn();
        card.Show(title, seen, isClaimable, isTaken: day < next);
        if (isClaimable)
            _claim = (gift, card);
    }

    void RefreshButtons()
    {
        var (hasGift, day) = (_claim != null, _dailyManager.GetSignInIndex());
        var canDouble = hasGift && day < BoxDay;
        View._btn_get.Object.SetActive(hasGift);
        View._btn_get_grey.SetActive(!hasGift);
        View._btn_rv.Object.SetActive(canDouble);
        View._btn_rv_grey.SetActive(!canDouble);
        View._lbl_tip_today.SetActive(hasGift);
        View._lbl_tip_comeback.SetActive(!hasGift);
        if (!canDouble)
            return;
        View._btn_rv.PurchaseInfo?.Describe(NameOf(day), DailyGifts.GetRewards(_claim!.Value.Gift, 2)[0]);
        View._btn_rv.ReportPromotionViewed();
    }

    void SignIn(int multiplier)
    {
        if (_claim is not var (gift, card))
            return;
        // The day is read before the sign-in, which may move the index; analytics must name the
        // day that was claimed.
        var (day, rewards, isTaken) = (_dailyManager.GetSignInIndex(), DailyGifts.GetRewards(gift, multiplier), false);
        _dailyManager.DoDailySignIn(isThere =>
        {
            isTaken = isThere;
            if (!isThere)
                return;
            // Has to precede AddRewards: while the flight runs, it holds back the notices to the
            // counters until the gifts have landed.
            View._flight.Expect();
            GameData.Instance.AddRewards(rewards);
        });
        // A second click now returns at the top of SignIn. After a failure, Refresh sets the claim
        // again if the gift is still open.
        _claim = null;
        // A video may pay after the window has gone.
        if (View.IsMissing())
            return;
        if (isTaken)
            Celebrate(card, day, rewards, isPaid: multiplier > 1);
        else
            Refresh();
    }

    // The player has it by now.
    void Celebrate(DailyItem card, int day, IReadOnlyList<RewardData> rewards, bool isPaid)
    {
        card.Take(rewards, Refresh);
        // With _claim empty this greys both buttons at once; the cards are redrawn only when Take
        // calls Refresh.
        RefreshButtons();
        // The button for the video reports itself.
        if (!isPaid)
            VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, VsqSource.daily_reward, NameOf(day), rewards);
        CrossCtxEvtManager.PubEvt(CrossConst.REFRESH_DAILY, null);
    }

    static string NameOf(int day) => string.Create(CultureInfo.InvariantCulture, $"day{day + 1}");
}
