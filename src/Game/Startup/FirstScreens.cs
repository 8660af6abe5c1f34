using Kit;
using Services;

namespace Game;

/// <summary>What a player sees until the game has heard from outside, and what it takes to get there.</summary>
public static class FirstScreens
{
    /// <summary>Reads it beside the frames, in the order in which it will be asked for.</summary>
    public static void ReadAhead()
    {
        var content = App.Current.Content;
        _ = App.Current.MainThread.Work(() =>
        {
            foreach (var scene in (string[])["first", "init", SceneNameConstants.START])
                content.Load<Template>(ContentSystem.SceneAddress(scene));
            return content.Load<Template>(LoadingMediator.s_view.AssetBundle, LoadingMediator.s_view.AssetName);
        });
        _ = App.Current.MainThread.Work(static () =>
        {
            LocalConfig.Current.ReadAhead();
            Reminders.Prepare();
            SettingJson.Prepare(typeof(CloudGameData), typeof(ConfigPurchaseBundles), typeof(ConfigOffers), typeof(ConfigPassMulti),
                typeof(ConfigFunnels), typeof(ConfigTriggers), typeof(ConfigShopProperties), typeof(IAPProductsGlobalData), typeof(DailyQuestsConfig));
            // Some systems have to be searched for the player's time zone.
            return App.Current.Clock.Zone;
        });
    }
}
