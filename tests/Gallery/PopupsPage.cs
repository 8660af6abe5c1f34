/*
 * Opens popups through the game's own popup system, with the services that this system and its
 * views need. Open builds these services and a popup canvas, adds the coin counter, and then asks
 * for each popup in turn; the public pages mostly just choose the popup's data. Find fetches a
 * service from a named scope, so it works only after Open has installed the scopes. Called without
 * popups, Open serves as the base for pages that place their own objects on the returned root.
 */
using Content;
using Game;

namespace Gallery;

/// <summary>Popups, shown by the system that shows them in the game, below a counter to which coins fly.</summary>
static class PopupsPage
{
    /// <summary>
    /// Pages take the first so many of these, so the order decides what a smaller count shows, and
    /// a count above five throws.
    /// </summary>
    static readonly RewardModel[] s_rewards =
    [
        new("coins", 1500), new("booster_hammer", 2), new("booster_limited_hole", 1), new("booster_clean", 1), new("booster_refresh", 3),
    ];

    /// <summary>Two over each other; the lower one is darkened until the upper one is closed.</summary>
    public static void Stacked(Stage stage) => Open(stage, () => Rewards("CoreGameplay/shop_reward_screen", 3), () => Rewards("CoreGameplay/WelcomeBackGiftPopup", 2));

    public static Action<Stage> WithRewards(string address, int count) => stage => Open(stage, () => Rewards(address, count));

    public static void Purchase(Stage stage) => Open(stage, () =>
        new PurchasePreferencePopupData("CoreGameplay/purchase_method", null, null, "$4.99", new PurchaseFlowPreferenceController(), s_rewards, "shop"));

    public static void Bonus(Stage stage) => Open(stage, () => new BonusBankRewardScreenPopupData("pass-default/bonus_reward_popup", null, 640, "lobby"));

    public static void WinStreak(Stage stage) => Open(stage, static () => new PopupData(WinStreakPopup.Address));

    public static void Info(Stage stage) => Open(stage, () => new InfoWithTokenPopupData("decoration-garden/info_popup", null, "CoreGameplay/gold_icon"));

    /// <summary>Dots on buttons: a tap lights the dot of its button, or puts it out.</summary>
    public static void RedDots(Stage stage)
    {
        var row = Open(stage).AddFree("row", RectTransform.At(0, 0, 600, 110));
        row.Add<RowLayout>(line => (line._spacing, line._childAlignment) = (40, Alignment.Center));
        var dots = Find<INotificationRegistry>(ProjectInstaller.SCOPE_NAME);
        foreach (var (sign, key) in new[] { ("sign-home", NotificationConstants.NAVBAR_HOME), ("sign-bell", NotificationConstants.NAVBAR_CHALLENGES) })
        {
            var button = row.AddRoundButton(sign, size: 110);
            button.Object.AddRedDot(key);
            button.Clicked.Add(Switch);
            // Called once while the page is built, so a dot without a notification starts lit and
            // the first tap puts it out. Each button's Switch keeps its own key.
            Switch();

            void Switch()
            {
                if (dots.HasNotification(key))
                    dots.RemoveNotification(key, "gallery");
                else
                    dots.AddNotification(key, "gallery");
            }
        }
    }

    /// <summary>Chests of a progress bar; a tap shows what is in them. The one below throws its rewards out.</summary>
    public static void Chests(Stage stage)
    {
        var root = Open(stage);
        AddChests(root);
        var chest = Content.Chests.AddThrowingChest(root.AddSpot(0, -380));
        chest.Init(Art.Sprite("chest-gold-open"), [(Art.Sprite("coin"), "x50"), (Art.Sprite("hammer"), "x1"), (Art.Sprite("broom"), "x2")]);
        Throw().Forget();

        async Task Throw()
        {
            // The chest throws at once and then after each pause of 2.5 seconds. The wait is tied
            // to the chest's life, since the loop has no end of its own.
            for (; ; await Frames.Seconds(2.5f, chest.Life))
                chest.PlayAnimation();
        }
    }

    public static SceneObject Open(Stage stage, params Func<PopupData>[] popups)
    {
        // The installers are gathered on a dormant object, so they do not start one by one as they
        // are added. The copy made below brings up the complete set.
        var game = SceneObject.Dormant("game");
        WindowsPage.Open(stage, () =>
        {
            var services = game.AddChild("services");
            services.Add<ProjectInstaller>();
            services.Add<ClientInstaller>();
            services.Add<LobbyUiInstaller>(installer => installer._rewardViewVariantProvider = RewardWidgets.Variants());
            PopupCanvas.Make().Transform.SetParent(game.Transform, keepWorld: false);
            game = new Template("game", game).Copy();
        });
        stage.Root.AddSpot(Alignment.UpperRight, -120, -62).AddCoinCounter();
        // Popups come as functions because their data may itself look up services, as Rewards
        // does, and those exist only from here on. They are asked for in the given order, which in
        // Stacked puts the welcome gift above the shop reward.
        foreach (var popup in popups)
            Find<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME).ShowPopup(popup()).Forget();
        return stage.Root;
    }

    static void AddChests(SceneObject root)
    {
        var bar = root.AddFree("bar", RectTransform.At(0, 0, 640, 46));
        bar.AddBar(width: 640).Fill.FillAmount = 0.4f;
        foreach (var (kind, x, count) in new[] { ("wood", -140, 1), ("blue", 90, 2), ("gold", 320, 3) })
        {
            var chest = App.Current.Content.Load<Template>($"CoreGameplay/chest_{kind}")!.Copy(bar.AddSpot(x, 20).Transform).Get<MilestoneChestView>()!;
            // The bar is 640 wide and filled to 0.4, so its fill ends at -320 + 256 = -64. The
            // wooden chest at -140 lies behind that point and is claimed; those at 90 and 320 are
            // still to be reached. Moving a chest or changing the fill means checking the test for
            // x again.
            chest.Load(x < 0 ? ERewardState.Claimed : ERewardState.NotClaimable, s_rewards[..count], Find<IChestTooltipController>(LobbyUiInstaller.SCOPE_NAME), count * 10);
        }
    }

    static RewardsPopupData Rewards(string address, int count) => new(
        address, null, s_rewards[..count], Find<RewardViewFactory>(LobbyUiInstaller.SCOPE_NAME), Find<AToBAggregator>(ClientInstaller.SCOPE_NAME));

    /// <summary>
    /// A missing service throws here with the names of scope and type, so the failure shows at the
    /// lookup and not later inside a popup.
    /// </summary>
    static T Find<T>(string scope) where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service) ? service : throw new InvalidOperationException($"{scope} has no {typeof(T).Name}.");
}
