/*
 * Adds its lines to the panel that GmMediator hands over; the number of coins is passed on with
 * its sign, so a negative one takes coins away.
 */
using Kit;

namespace Game;

/// <summary>Lets testers give and take coins, and turn adverts off.</summary>
static class GameManagerMediator
{
    const int On = 1, Off = 0;

    static GameData Player => GameData.Instance;

    internal static void AddLines(IDebugPanel panel)
    {
        panel.CreateNumberButton("Give or take coins", static () => -1000, UpAccount);
        panel.CreateStatus("Adverts", static () => Player.HasAdverts ? "on" : "off");
        panel.CreateDebugButton("Switch adverts", AdSwitchClick);
    }

    static void UpAccount(int coins) => Player.AddPropCount(EPropType.kGold, coins);

    static void AdSwitchClick()
    {
        Player.AdSwitch = Player.HasAdverts ? Off : On;
        // HasAdverts is read again after the switch, so the banner is hidden only if adverts are
        // now off; switching them on shows none here.
        if (!Player.HasAdverts && ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts))
            adverts.ShowBanner(false);
    }
}
