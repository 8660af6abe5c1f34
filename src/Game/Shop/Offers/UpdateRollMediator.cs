/*
 * Shows the tickets and their worth, and swaps them on whichever button is pressed, refusals
 * included. OnClickGet books the swap as delayed coins and starts the flight; OnLanded then
 * settles the coins, reports them and closes the window.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Changes the tickets of older versions into coins.</summary>
public sealed class UpdateRollMediator : OfferMediator<UpdateRollView>
{
    public static readonly UIInfo s_view = UIInfo.Of<UpdateRollMediator>("Shop", "updateRollView", UI.s_popWinMid);

    const int CoinsPerTicket = 350;
    const int MostCoinsFlying = 12;

    bool _isTaken;

    static GameData Player => GameData.Instance;

    /// <param name="uiSource">Where the player is, for the analytics; empty in a level.</param>
    public static void Show(Action? callback, string uiSource)
    {
        Open(s_view, callback);
        // Set after opening, which is early enough: only OnLanded reads it.
        s_view.UIObj?.Get<UpdateRollView>()?.Data = uiSource;
    }

    /// <summary>False for players without tickets.</summary>
    public static bool TryShow(Action next)
    {
        if (Player.GetRollCount() == 0)
            return false;
        Show(next, VsqSource.main_screen);
        return true;
    }

    protected override void BindUIData()
    {
        var tickets = Player.GetRollCount();
        View._tickets.Value = tickets.ToString(CultureInfo.InvariantCulture);
        View._coins.Value = GameUtil.Grouped(tickets * CoinsPerTicket);
    }

    // There is nothing to refuse.
    protected override void BindUIEvent()
    {
        foreach (var button in View._refusals.Append(View._take))
            button.Clicked.Add(OnClickGet);
    }

    void OnClickGet()
    {
        // Further taps while the coins fly do nothing, so one window swaps and reports once.
        if (_isTaken)
            return;
        _isTaken = true;
        var coins = Player.GetRollCount() * CoinsPerTicket;
        if (coins == 0)
        {
            Close();
            return;
        }
        // Stored as one step, so that the tickets can't go without the coins coming, or the other
        // way round.
        Preferences.Current.Together(() =>
        {
            Player.ResetRollCount();
            Player.AddDelayGoldCount(coins);
        });
        // Four coins fly for each ticket, up to the limit: 2 tickets send 8, and 3 or more send
        // 12.
        View._flight.cnt = Math.Min(coins / CoinsPerTicket * 4, MostCoinsFlying);
        View._flight.PlayCurrencyFly(() => OnLanded(coins));
    }

    void OnLanded(int coins)
    {
        Player.SyncDelayGoldCount();
        var source = View.Data is string { Length: > 0 } given ? given : VsqAnalyticsMgr.Instance.GetLevelUISource();
        VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, source, "new_updates", new RewardData(ERewardType.kGold, coins));
        Close();
    }
}
