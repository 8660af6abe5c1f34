/*
 * Opens the live-operations demo on a stage. It writes a local configuration of test offers,
 * triggers, funnels and a shop, then builds a dormant screen and puts a copy of it in the middle
 * layer. Configure runs before the copy is made, so the settings are in place by the time the
 * copied GenericDemo starts the kit. What is attached afterwards belongs to that copy and takes
 * effect later, through the kit's window event and the demo's OnDoneEvent.
 */
using Content;
using Kit;
using Newtonsoft.Json;
using Runtime;
using Services;

namespace Gallery;

/// <summary>The screen of the kit's demo, with the offers that are packed for trying things out.</summary>
static class DemoPage
{
    /// <summary>
    /// The ids link this text with the next two. Firing "personal-trigger" leads to trigger
    /// "personal", from there to funnel "personal" and at last to the event "test_personal". An id
    /// changed in one text has to change in the others.
    /// </summary>
    const string Triggers = """
        {"triggers": [
            {"triggerId": "personal", "funnelIds": ["personal"]},
            {"triggerId": "decoy", "funnelIds": ["decoy"]},
            {"triggerId": "endless", "funnelIds": ["endless"]}]}
        """;

    const string GameTriggers = """
        {"gameTriggers": [
            {"gameTriggerId": "personal-trigger", "triggerIds": ["personal"]},
            {"gameTriggerId": "decoy-trigger", "triggerIds": ["decoy"]},
            {"gameTriggerId": "endless-trigger", "triggerIds": ["endless"]}]}
        """;

    const string Funnels = """
        {"funnels": [
            {"funnelId": "personal", "events": ["test_personal"]},
            {"funnelId": "decoy", "events": ["test_decoy"]},
            {"funnelId": "endless", "events": ["test_endless"]}]}
        """;

    /// <summary>
    /// Its sections name offers by id, and "top-right" is a container name that GenericDemo.OnReady
    /// registers with the kit.
    /// </summary>
    const string Shop = """
        {"events": [{
            "base": {"id": "demo_shop", "duration": -1, "window": {"showTimerOnWindow": false}, "widget": {"widgetParentIds": ["top-right"], "showTimerOnWidget": false}},
            "sections": [
                {"sectionId": "demo_gifts", "titleKey": "Free gifts", "offers": [{"id": "test_daily", "viewType": "shelf"}]},
                {"sectionId": "demo_coins", "titleKey": "Coins", "offers": [{"id": "test_coins", "viewType": "grid"}]}]}]}
        """;

    /// <param name="trigger">Fired when everything stands; none leaves it to the testers' panel.</param>
    public static Action<Stage> With(string? trigger = null) => stage => WindowsPage.Open(stage, () =>
    {
        Configure();
        var demo = Screen().Copy(UIRoot2d.Instance!.GetLayer(UILayer.MidLayer)).Get<GenericDemo>()!;
        demo._windowParent = UIRoot2d.Instance.GetLayer(UILayer.HighLayer);
        // Windows made by the kit get the template only if they carry an EndlessAnimation. The
        // null check keeps a window that is opened again from getting a second one, which would
        // log everything twice.
        QuorvinVireo.Api.WindowController.OpenWindowEvent += _ =>
        {
            if (QuorvinVireo.Api.WindowController.CurrentlyShownWindow!.Get<EndlessAnimation>() is { } motion && motion.Get<EndlessAnimationTemplate>() == null)
                motion.Object.Add<EndlessAnimationTemplate>();
        };
        // Waits for OnDoneEvent, because reward types and containers are registered only in
        // GenericDemo.OnReady.
        if (trigger != null)
            demo.OnDoneEvent += () => QvoCoreApi.FireTrigger(QuorvinVireo.Api, trigger);
    });

    static void Configure()
    {
        var offers = new List<ConfigOffer>();
        GenericOffers.AddTestableOffersToList(offers);
        var settings = LocalConfig.Current;
        // An index and its entries: this setting lists the keys, and the loop then stores the
        // bundles of each key under the key itself.
        settings.Set("qvoAllPurchaseBundleKeys", JsonConvert.SerializeObject(QvoTestableOffersConfig.Instance!.PurchaseBundlesConfigs.Keys));
        foreach (var (key, bundles) in QvoTestableOffersConfig.Instance.PurchaseBundlesConfigs)
            settings.Set(key, bundles);
        // The name in this list is the key of the next setting, so the two must stay equal.
        settings.Set("qvoAllOfferKeys", """["demoOffers"]""");
        settings.Set("demoOffers", JsonConvert.SerializeObject(new ConfigOffers { Offers = [.. offers] }));
        settings.Set("qvoAllTriggers", Triggers);
        settings.Set("qvoAllGameTriggers", GameTriggers);
        settings.Set("qvoFunnels", Funnels);
        settings.Set("qvoShopProperties", Shop);
    }

    static SceneObject Screen()
    {
        var screen = SceneObject.Dormant("demo", RectTransform.Filling());
        var coins = AddAmount("coin", 120);
        var gems = AddAmount("gift", 330);
        var cash = AddAmount("coin-bag", 540);
        var level = screen.AddSpot(0, 60).AddTitle("");
        var offers = AddColumn(Alignment.UpperLeft, 84, -330, 430);
        var shopButton = AddColumn(Alignment.UpperRight, -84, -190, 140);
        var pass = AddColumn(Alignment.Upper, 0, -190, 140);
        var keys = screen.AddChild("keys", RectTransform.Filling()).Transform;
        // Added before the tabs, so that an open shop lies below them and the player can still tap
        // his way back.
        var shop = screen.AddChild("shop", RectTransform.Filling()).Transform;
        var tabs = screen.AddSpot(Alignment.Lower, 0, 76);
        var main = tabs.AddSpot(-150, 0).AddButton("Main", Paint.Blue, "sign-home", 280);
        var store = tabs.AddSpot(150, 0).AddButton("Shop", Paint.Blue, "shop", 280);
        var dot = store.Object.AddDot();
        var switcher = tabs.Add<ScreenSwitcherView>(view => (view._mainScreenButton, view._shopScreenButton) = (main, store));
        var levels = screen.Add<DemoLevelManager>(manager => manager.levelText = level);
        // The coin amount serves twice, as a label and, by its transform, as the holder for
        // collected rewards.
        screen.Add<GenericDemo>(demo =>
        {
            (demo._amountCoins, demo._amountGems, demo._amountCash, demo._collectRewardHolder) = (coins, gems, cash, coins.Transform);
            (demo._offerWidgetParent, demo._topRightContainer, demo._passWidgetParent, demo._shopParent) = (offers, shopButton, pass, shop);
            (demo._screenSwitcher, demo._customIndicator, demo._demoLevelManager, demo._keyParent) = (switcher, dot, levels, keys);
        });
        return screen;

        Text AddAmount(string picture, float x) => screen.AddSpot(Alignment.UpperLeft, x, -60).AddResource(picture);

        // Columns share a width of 128 and stack from the top. Offsets count from the given edge,
        // so 84 at the left and -84 at the right mirror each other.
        Transform AddColumn(Alignment edge, float x, float y, float height)
        {
            var column = screen.AddFree("place", RectTransform.At(edge, x, y, 128, height));
            column.Add<ColumnLayout>(layout => layout._childAlignment = Alignment.Upper);
            return column.Transform;
        }
    }
}
