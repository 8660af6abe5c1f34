/*
 * Sorts the rewards of a broken pinata into a window, lays them out in two rows and, on a click,
 * sends them flying to their counters. Show packs the rewards and the callback into a Visit, which
 * the window reads back when it opens. From there control runs through Appear, the click, one
 * flight for each item and Leave, which closes the window, and closing makes the call that Show
 * was given. Nothing is booked here: the counts already include the rewards, so the old balances
 * are worked out backwards for the flight.
 */
using Runtime;
using Toolbox;

namespace Game;

/// <summary>Shows what has fallen out of a pinata, and lets it fly to what the player has. It's theirs already.</summary>
public sealed class PinataRewardsMediator : GameMediator<PinataRewardsView>
{
    public static readonly UIInfo s_view = UIInfo.Of<PinataRewardsMediator>("Activity", "pinataRewardsView", UI.s_popWin);

    /// <summary>
    /// In seconds. ButtonDelay is also the time in which an item grows to full size.
    /// </summary>
    const float ItemsDelay = 0.3f, ButtonDelay = 0.4f, SecondsBetween = 0.09f;

    /// <summary>So that the player sees the new counts.</summary>
    const float CountSeconds = 0.55f;

    /// <summary>More of them shrink.</summary>
    const int MostInRow = 3;

    /// <summary>
    /// Runs parallel to Rewards: the same index means the same reward in both.
    /// </summary>
    readonly List<RewardItem> _items = [];
    Visit _visit = null!;
    int _flying;

    IReadOnlyList<RewardData> Rewards => _visit.Rewards;

    /// <param name="callback">Called once: when the window has closed, or at once when there is nothing to show.</param>
    /// <param name="goldSprite">A picture of coins for this occasion.</param>
    public static void Show(IReadOnlyList<RewardData> rewards, Action? callback, Sprite? goldSprite = null)
    {
        var visit = new Visit(Arrange(rewards), new(), goldSprite);
        visit.Closed.Expect(callback);
        if (visit.Rewards.Count > 0 && !s_view.IsOpen)
            UIManager.Instance.ShowUI(s_view, data: visit);
        // Another Visit or none in the window means that this one wasn't shown, because the list
        // was empty or the window was already open. WinClose won't come for it, so the call is
        // made here.
        if (!visit.Equals(s_view.UIObj?.Get<PinataRewardsView>()?.Data))
            visit.Closed.Come();
    }

    /// <summary>The last one first, but coins before everything. Time isn't shown here.</summary>
    internal static List<RewardData> Arrange(IEnumerable<RewardData> rewards)
    {
        // With A, coins, B, C the reversed list is C, B, coins, A; the swap below makes it coins,
        // B, C, A.
        List<RewardData> shown = [.. rewards.Where(static reward => reward.type is not (ERewardType.kInfiniteLifeSeconds or ERewardType.kChaseDoubleMinutes)).Reverse()];
        var gold = shown.FindIndex(static reward => reward.type == ERewardType.kGold);
        // Neither -1, without coins, nor 0, with coins in front already, needs a swap.
        if (gold > 0)
            (shown[0], shown[gold]) = (shown[gold], shown[0]);
        return shown;
    }

    protected override void InitData() => _visit = (Visit)View.Data!;

    protected override void BindUIData()
    {
        View._balances.SetActive(false);
        View._items.SetActive(false);
        View._btn_get.Object.SetActive(false);
        // The lower row gets the larger share. Five rewards make 2 and 3 at full size; six make 2
        // and 4, and the lower row shrinks to 3/4.
        var upper = (Rewards.Count - 1) / 2;
        View._upperRow.Object.SetActive(upper > 0);
        View._lowerRow.LocalScale = new(Math.Min(1f, (float)MostInRow / (Rewards.Count - upper)));
        for (var i = 0; i < Rewards.Count; i++)
            _items.Add(AddItem(Rewards[i], i < upper ? View._upperRow : View._lowerRow));
        // Index 0 is there because Show opens no window for an empty list, and Arrange has put
        // coins first.
        if (_visit.GoldSprite != null && Rewards[0].type == ERewardType.kGold)
            _items[0].Icon!.Sprite = _visit.GoldSprite;
        Appear().Forget();
    }

    protected override void BindUIEvent() => View._btn_get.Clicked.Add(OnClickGet);

    protected override void WinClose()
    {
        // Whoever booked the rewards may have silenced the counters. They must be heard again
        // before the callback goes on.
        GameData.Instance.SetPropNotifyEnabled(true);
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LEVEL_PROGRESS_NEXT);
        _visit.Closed.Come();
    }

    RewardItem AddItem(RewardData reward, Transform row)
    {
        var item = View._reward.Object.Copy(row).Get<RewardItem>()!;
        item.Object.SetActive(true);
        item.Show(reward);
        return item;
    }

    async Task Appear()
    {
        await Frames.RealSeconds(ItemsDelay, View.Life);
        View._items.SetActive(true);
        for (var i = 0; i < _items.Count; i++)
        {
            // Shrunk in the same frame in which the items become active, so none is seen at full
            // size first. The fifth starts 0.36 seconds after the first.
            _items[i].Transform.LocalScale = Vector3.Zero;
            _ = _items[i].Transform.ScaleTo(1f, ButtonDelay).Eased(Ease.OutBack).Delay(i * SecondsBetween).Unscaled();
        }
        await Frames.RealSeconds(ButtonDelay, View.Life);
        View._btn_get.Object.SetActive(true);
    }

    void OnClickGet()
    {
        // A second click would start the flights again and upset their count.
        View._btn_get.Object.SetActive(false);
        // Nothing counts them.
        if (Rewards is [{ type: ERewardType.kTimeLimitedBox or ERewardType.kTimeLimitedHole }])
        {
            // Only when it came alone; beside other rewards it flies with them.
            Close();
            return;
        }
        ShowOldBalances();
        GameSoundMgr.PlayAudio(GameAudioType.MoneyEffect);
        // Set before the first flight starts, so that an early landing can't bring it to zero too
        // soon.
        _flying = _items.Count;
        for (var i = 0; i < _items.Count; i++)
            Fly(_items[i], Rewards[i]);
    }

    // They go up when the rewards arrive.
    void ShowOldBalances()
    {
        View._balances.SetActive(true);
        foreach (var prop in View._props)
        {
            var type = RewardData.ConvertToRewardType(prop.PropType);
            // A type may occur more than once. With 120 coins now and 50 of them won, the counter
            // starts at 70.
            var won = Rewards.Where(reward => reward.type == type).Sum(static reward => reward.num);
            prop.SetCount(Math.Max(0, GameData.Instance.GetPropCount(prop.PropType) - won));
        }
    }

    void Fly(RewardItem item, RewardData reward)
    {
        var flight = View._flight.Object.Copy(View._flight.Transform.Parent).Get<UICurrencyCollect>()!;
        flight.prefab!.Object.GetInChildren<Image>(includeInactive: true)!.Sprite = item.Icon!.Sprite;
        (flight.startTarget, flight.collectTarget) = (item.Icon.Transform, UIUtility.GetRewardTarget(reward.type) ?? View._start);
        // A timed booster is one thing, however long it lasts.
        flight.cnt = PropTerms.Of(reward.type)?.CountKey == null ? 1 : Math.Min(flight.maxIcon, reward.num);
        // Each flight has to report its landing once, or the window doesn't close by itself.
        flight.PlayCurrencyFly(OnLanded);
        // Its place stays, so that the others don't move.
        item.Transform.LocalScale = Vector3.Zero;
    }

    void OnLanded()
    {
        if (--_flying == 0 && View.Exists())
            Leave().Forget();
    }

    async Task Leave()
    {
        foreach (var prop in View._props)
            prop.RefreshCount();
        await Frames.RealSeconds(CountSeconds, View.Life);
        Close();
    }

    sealed record Visit(IReadOnlyList<RewardData> Rewards, PendingCall Closed, Sprite? GoldSprite);
}
