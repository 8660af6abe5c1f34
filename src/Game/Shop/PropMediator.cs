/*
 * Compares the player's coins with the price of a booster and answers with a toast when they fall
 * short, or with a dialog whose Buy button makes the trade.
 */
using Runtime;

namespace Game;

/// <summary>Sells a booster for coins.</summary>
public static class PropMediator
{
    static GameData Player => GameData.Instance;

    public static void Show(EPropType type)
    {
        var price = Player.GetGoldBuyBoosterCost(type);
        if (Player.GetPropCount(EPropType.kGold) < price)
            UIUtility.ShowToast($"You need {price} coins");
        else
            AlterManager.Instance.ShowAlter("Need a hand?", $"{Player.GoldBuyBoosterCount} of these boosters cost {price} coins.", Buy, static () => { }, "Buy", "Not now");

        // Charges the price that the dialog has shown, since it is captured from above and not
        // asked for again.
        void Buy() => Preferences.Current.Together(() =>
        {
            Player.AddPropCount(EPropType.kGold, -price);
            Player.AddPropCount(type, Player.GoldBuyBoosterCount);
        });
    }
}
