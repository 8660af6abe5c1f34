using System.Globalization;
using Content;
using Kit;
using Newtonsoft.Json;
using Runtime;
using Services;

namespace Gallery;

/// <summary>Offers and the shop with the settings that the game comes with, opened by the kit itself.</summary>
static class OffersPage
{
    static readonly string[] s_rewards =
        ["coins", "booster_hammer", "booster_broom", "booster_refresh", "booster_limited_hole", "booster_limited_box", "no_ads", "open_boxes"];

    /// <summary>The window of an offer or of the shop.</summary>
    public static Action<Stage> Window(string id) => stage => Open(stage, (api, _) => api.Pop(id));

    /// <summary>The shop, scrolled to its foot.</summary>
    public static void Foot(Stage stage) => Open(stage, async (api, _) =>
    {
        api.Pop("shop");
        // The window does not exist as soon as Pop returns, so its scroll view is looked up after
        // the kit reports the shop as shown, and a few frames later still.
        await Frames.Until(() => Shop.Current.IsShopWindowShown());
        await Frames.Skip(5);
        api.WindowController.CurrentlyShownWindow!.Object.GetInChildren<ScrollView>()!.VerticalPosition = 0f;
    });

    /// <summary>What the support has given the player.</summary>
    public static Action<Stage> Gift(params string[] rewards) => stage => Open(stage, async (api, _) =>
    {
        await Publisher.Account.SignIn();
        // Coins come as 500 and other types as 2. The type is the key, so naming one twice throws
        // an ArgumentException.
        var gift = rewards.ToDictionary(type => type, type => new ConfigReward { RewardType = type, Arguments = [type == "coins" ? "500" : "2"] });
        await Publisher.PlayerData.Save($"op_cs_{App.Current.Random.Next()}", JsonConvert.SerializeObject(new { rewards = gift }));
        // The rescan follows the awaited save, so the gift is already stored when it looks.
        api.CustomerSupport().TriggerRescan();
    });

    /// <summary>The buttons of offers, and what stands in the popup after a lost level.</summary>
    public static void Parts(Stage stage) => Open(stage, (api, root) =>
    {
        var widgets = root.AddFree("widgets", RectTransform.At(0, 330, 600, 140));
        widgets.Add<RowLayout>(row => (row._spacing, row._childAlignment) = (40, Alignment.Center));
        foreach (var id in new[] { "starter", "weekend", "chain" })
            Show<BaseEventWidgetView>($"offers-{GenericOffers.Offers[id].ThemeID}/widget", widgets.Transform).Init(GenericOffers.Offers[id]);
        Show<BaseEventWidgetView>("shop-default/widget", widgets.Transform).Init(Shop.Current.ActiveModel!);
        foreach (var (view, y) in new[] { ("revive-box", 80), ("revive-broom", -190) })
            Show<OfferWindowView>($"offers-default/{view}", root.AddSpot(0, y).Transform).Init(GenericOffers.Offers["revive"]);
    });

    static T Show<T>(string address, Transform parent) where T : Component => App.Current.Content.Load<Template>(address)!.Copy(parent).Get<T>()!;

    /// <summary>Starts the kit, with the settings that the game comes with.</summary>
    public static void Open(Stage stage, Action<QuorvinVireo, SceneObject> show)
    {
        var root = PopupsPage.Open(stage);
        var api = QuorvinVireo.Api;
        foreach (var type in s_rewards)
            api.SetRewardType(type, new Nothing());
        api.SetPurchaseType("iap", new IAP_PurchaseAction());
        api.SetWindowParentAsRectTransform(true);
        Start().Forget();

        async Task Start()
        {
            await api.Initialize();
            api.SetWindowParent(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
            api.SetGameAsReady();
            foreach (var offer in GenericOffers.Offers.Values)
                offer.AddActivationDate("gallery", VireoTime.Now);
            // The callback is an Action, so Start does not wait for an async one such as that of
            // Foot or Gift; it runs on by itself.
            show(api, root);
        }
    }

    /// <summary>Shown, and given to nobody.</summary>
    sealed class Nothing : IRewardAction
    {
        public string AnalyticalPropertyKey => "nothing";
        public bool IsOwned() => false;
        public bool IsMultipliable() => true;
        public bool Grant(string[] arguments, int multiplier) => true;
        /// <summary>
        /// The amount is the first argument, "500" becoming 500; an empty array or a text that is
        /// no whole number throws.
        /// </summary>
        public int GetValue(string[] arguments) => int.Parse(arguments[0], CultureInfo.InvariantCulture);
    }
}
