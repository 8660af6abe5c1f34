/*
 * Runs the purchase window for the booster type that Show passes as the view's data. InitData
 * settles amount and price, the popup displays them, and a press on its buy button leads to
 * OnClickGold, which exchanges coins for boosters, reports the purchase and lets the popup finish.
 */
using Runtime;

namespace Game;

/// <summary>Sells a booster for coins, in the middle of a level.</summary>
public sealed class PropMediator : PausingMediator<PropView>
{
    public static readonly UIInfo s_view = UIInfo.Of<PropMediator>("PropView", "propView_new", UI.s_popWin);

    EPropType _type;
    /// <summary>
    /// Set once at opening, so the price shown, charged and reported stays the same.
    /// </summary>
    int _price;
    int _amount;

    static GameData Player => GameData.Instance;

    public static void Show(EPropType type) => UIManager.Instance.ShowUI(s_view, data: type);

    protected override void InitData()
    {
        base.InitData();
        _type = (EPropType)View.Data!;
        (_amount, _price) = PropBoostersConfig.Read().Find(_type) ?? (Player.GoldBuyBoosterCount, Player.GetGoldBuyBoosterCost(_type));
    }

    protected override void BindUIData()
    {
        View._popup.PurchaseInfo.Construct(Level);
        View._popup.Init(_type, _amount, _price);
    }

    protected override void BindUIEvent()
    {
        View._popup.CloseButtonPressed += Close;
        View._popup.BuyButtonPressed += OnClickGold;
    }

    void OnClickGold()
    {
        // Too few coins open the shop and leave this window as it is, with nothing taken.
        if (Player.GetPropCount(EPropType.kGold) < _price)
        {
            ShopMediator.Show();
            return;
        }
        // Both changes go in one action, so that the payment and the boosters belong together.
        Preferences.Current.Together(() =>
        {
            Player.AddPropCount(EPropType.kGold, -_price);
            Player.AddPropCount(_type, _amount);
        });
        App.Current.Journal.Guard(Report);
        // Close is handed to the popup as a callback, not called here.
        View._popup.ItemBought(Close);
    }

    void Report()
    {
        VsqAnalyticsMgr.Instance.ReportPurchase(View._popup.PurchaseInfo, PropTerms.Of(_type)?.Placement ?? "", VsqPaymentCurrency.hc, _price, View._popup.PurchaseInfo.PurchaseRewards);
        VsqAnalyticsMgr.Instance.ReportBoosterBuyed(Player.CurId, _type);
    }
}
