/*
 * Tests a timed event in which tokens from won levels buy decorations for a room, from the rules
 * of buying to the popups that the player clicks through. The tests of the rules call Open, which
 * sets up configuration, level and installers around a DecorationEventManager without a running
 * game. Others start a RunningGame, and some of them end it with Kill to see what the next run
 * still knows. Coins and tokens are compared with the prices and rewards in the Event constant.
 * The last test looks at the shipped configuration instead.
 */
using Bench;
using Game;
using Kit;
using Runtime;
using Services;

namespace Tests;

public sealed class DecorationEventTests : IDisposable
{
    /// <summary>
    /// Used for LocalConfig.Current as well as for the file written before a restart; both need the
    /// same key.
    /// </summary>
    const string ConfigKey = "DecorationEvent_Config";

    /// <summary>Of two tiers, the first with two things.</summary>
    const string Event = """
        {
          "theme_id": "decoration-garden", "start_date": "2030-01-02T00:00:00Z", "end_date": "2030-01-20T00:00:00Z", "level_unlock": 8,
          "meta_currency_id": "garden_token", "meta_tier_enable": true, "currency_earn_perLevel": [{"value": 3, "weight": 1}],
          "tiers": [
            {"tier_id": 1, "tier_rewards": [{"reward_key": "coins", "reward_amount": 10}], "items": [{"item_id": "garden-tree", "price": 2}, {"item_id": "sky-tent", "price": 3}]},
            {"tier_id": 2, "tier_rewards": [{"reward_key": "coins", "reward_amount": 20}], "items": [{"item_id": "sky-well", "price": 4}]}
          ],
          "event_rewards": [{"reward_key": "coins", "reward_amount": 500}],
          "fallback_offers": [
            {"price": 1, "reward": {"reward_key": "coins", "reward_amount": 7}},
            {"price": 2, "reward": {"reward_key": "gems", "reward_amount": 1}},
            {"price": 3, "reward": {"reward_key": "coins", "reward_amount": 9}}
          ]
        }
        """;

    /// <summary>
    /// xUnit creates the class anew for each case, so no case inherits another's player.
    /// </summary>
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// Tests take this before an action and compare the difference, so the player's starting
    /// balance does not matter.
    /// </summary>
    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void Tiers_open_one_after_the_other_and_their_rewards_wait_for_the_player()
    {
        var room = Open();
        Assert.False(room.TryBuyDecoration("garden-tree"));
        Assert.True(QuorvinVireo.Api.TryGetRewardAction("garden_token", out var token));
        // Nine tokens are exactly the price of the whole room: 2 + 3 + 4.
        token.Grant(["9"], 1);
        // The sky-well belongs to the second tier and stays Locked until both things of the first
        // are built; one of them is not enough. A refused purchase must cost nothing, or the nine
        // tokens would not suffice for the last one.
        foreach (var (item, obstacle) in new[]
                 {
                     ("sky-well", ECantDecorateReason.Locked), ("garden-tree", ECantDecorateReason.None), ("garden-tree", ECantDecorateReason.AlreadyBuilt),
                     ("sky-well", ECantDecorateReason.Locked), ("sky-tent", ECantDecorateReason.None), ("sofa", ECantDecorateReason.MissingConfig),
                 })
        {
            // CanBuyDecoration is asked first, because a successful TryBuyDecoration changes the
            // answer to AlreadyBuilt.
            Assert.Equal(obstacle == ECantDecorateReason.None, room.CanBuyDecoration(item, out var reason));
            Assert.Equal((obstacle, obstacle == ECantDecorateReason.None), (reason, room.TryBuyDecoration(item)));
        }
        Assert.True(room.TryBuyDecoration("sky-well"));
        Assert.Equal((0, true), (room.Tokens, room.IsRoomComplete));

        // The program ends before any of it was shown. The whole room's reward comes last.
        _player.ComeBack();
        room = Open();
        var coins = Coins;
        Assert.Equal(3, room.ConstructedDecorations.Count);
        // Each call hands out one waiting reward and pays it, until null says that none is left.
        // The amounts are sorted before they are compared.
        Assert.Equal([10, 20, 500], Enumerable.Range(0, 3).Select(_ => room.ClaimReward()!.Rewards[0].Amount).Order());
        Assert.Null(room.ClaimReward());
        Assert.Equal(coins + 530, Coins);
    }

    [Fact]
    public void Who_has_everything_buys_rewards_and_all_of_them_again()
    {
        // Open registers only "coins", and the second offer pays in gems.
        QuorvinVireo.Api.SetRewardType("gems", new PropReward(EPropType.kAddHole, "gems"));
        var room = Open();
        room.GrantTokens(30);
        foreach (var item in new[] { "garden-tree", "sky-tent", "sky-well" })
            room.TryBuyDecoration(item);
        // An index, not a price: the three offers are 0 to 2, so 3 is refused.
        Assert.False(room.TryBuyFallback(3, out _));
        var (coins, refreshed) = (Coins, 0);
        room.FallbackRefresh += () => refreshed++;
        // The second 0 is refused, since that offer is already bought. Buying 2 completes the set
        // and refreshes it, so the last 0 succeeds again. That makes 7 + 9 + 7 coins, and 14 of
        // the 30 tokens remain after the room's 9 and the offers' 1 + 2 + 3 + 1.
        foreach (var index in new[] { 0, 1, 0, 2, 0 })
            room.TryBuyFallback(index, out _);
        Assert.Equal((coins + 7 + 9 + 7, 1, 30 - 9 - 1 - 2 - 3 - 1), (Coins, refreshed, room.Tokens));
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(room.IsFallbackBought));
    }

    [Fact]
    public void A_reward_that_the_game_cannot_give_costs_nothing()
    {
        var room = Open();
        // Enough for the offer's price of 2, so a lack of tokens is not what stops the purchase.
        room.GrantTokens(5);
        Assert.False(room.TryBuyFallback(1, out _));
        Assert.Equal((5, false), (room.Tokens, room.IsFallbackBought(1)));
    }

    /// <summary>
    /// Six days back is before the start and 14 days on is after the end; level 7 is one short of
    /// level_unlock. JSON that breaks off leaves the event off and throws nothing.
    /// </summary>
    [Theory]
    [InlineData(-6, 8, Event, false)]
    [InlineData(0, 7, Event, false)]
    [InlineData(0, 8, Event, true)]
    [InlineData(14, 8, Event, false)]
    [InlineData(0, 8, "", false)]
    [InlineData(0, 8, "{\"tiers\": 5", false)]
    public void The_event_runs_on_its_days_for_those_who_have_come_far_enough(int days, int level, string config, bool isOn)
    {
        _player.Wait(TimeSpan.FromDays(days));
        Assert.Equal(isOn, Open(level, config).IsInited);
    }

    /// <summary>
    /// The second configuration is a later event without tiers, so the 10 coins cannot be read from
    /// it and must come from what the earlier run stored.
    /// </summary>
    [Theory]
    [InlineData(Event)]
    [InlineData("""{"theme_id": "decoration-garden", "start_date": "2030-02-12T00:00:00Z", "end_date": "2030-03-01T00:00:00Z", "level_unlock": 8}""")]
    public void What_was_earned_before_its_end_is_given_and_shown_afterwards(string settings)
    {
        var room = Open();
        room.GrantTokens(5);
        // Both things of the first tier, for 2 + 3 tokens, earn its reward. It is not claimed
        // before the program ends.
        Assert.True(room.TryBuyDecoration("garden-tree") && room.TryBuyDecoration("sky-tent"));
        var coins = Coins;
        _player.ComeBack(TimeSpan.FromDays(20));
        Open(config: settings);
        Assert.Equal(coins + 10, Coins);
        // The coins are already paid by now; LateRewards only tells what is still to be shown.
        Assert.Equal([new("coins", 10)], LateRewards.Pop());
    }

    [Fact]
    public void Its_end_is_noticed_by_a_later_run_and_the_next_event_begins_with_nothing()
    {
        Open().GrantTokens(4);
        _player.ComeBack(TimeSpan.FromDays(1));
        var room = Open();
        var ends = 0;
        room.Expired += () => ends++;
        Assert.Equal(4, room.Tokens);
        _player.Wait(TimeSpan.FromDays(20));
        // Waiting only moves the clock. The manager notices the end while the app runs, and raises
        // Expired once.
        _player.Run(3f);
        Assert.Equal((1, false), (ends, room.IsInited));

        LocalConfig.Current.Set(ConfigKey, Event.Replace("2030-01-02", "2030-01-21", StringComparison.Ordinal).Replace("2030-01-20", "2030-02-20", StringComparison.Ordinal));
        // The same manager takes up the new dates when the home screen starts, without another
        // call to Init from here.
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_START, null);
        Assert.Equal((true, 0), (room.IsInited, room.Tokens));
    }

    [Fact]
    public void A_level_keeps_its_tokens_until_it_is_won()
    {
        // Not a using declaration, because Kill returns a new game that replaces this one, and the
        // finally block must dispose the latest.
        var game = new RunningGame();
        try
        {
            Begin();
            // Begin is not called again after the restart, so the next run has to find the event
            // in this file.
            File.WriteAllText(LocalConfig.OwnFile, $$"""{"{{ConfigKey}}": {{Event}}}""");
            game.GoTo(12);
            var level = RunningGame.Find<DecorationEventGameplayController>();
            var player = new BoardPlayer(game.App, game.Context);
            Assert.Equal((3, 0), (level.AvailableAmount, level.Collected));
            // The condition itself plays: every check makes one move, until a token has been
            // collected.
            game.Await(() =>
            {
                player.Move();
                return level.Collected > 0;
            });
            game.App.Run(2f);
            var counter = game.App.Scenes.FindAll<ResourceCollectedView>().Single();
            Assert.Equal($"{level.Collected}/3", counter._amount!.Value);

            var collected = level.Collected;
            game = game.Kill(seed: 2);
            // The old controller belongs to the run that was killed, so it has to be looked up
            // again.
            level = RunningGame.Find<DecorationEventGameplayController>();
            Assert.Equal((3, collected), (level.AvailableAmount, level.Collected));
            // After a loss, a reported win brings nothing until the level has been continued. Then
            // the win pays all 3 available tokens, however many were collected before.
            game.Levels.Over(false);
            game.Levels.Over(true);
            Assert.Equal(0, RunningGame.Find<DecorationEventManager>().Tokens);
            game.Levels.Continue();
            game.Levels.Over(true);
            Assert.Equal(3, RunningGame.Find<DecorationEventManager>().Tokens);
            Assert.Empty(game.Faults);
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void A_level_from_before_an_update_keeps_its_tokens()
    {
        var game = new RunningGame();
        try
        {
            Begin();
            File.WriteAllText(LocalConfig.OwnFile, $$"""{"{{ConfigKey}}": {{Event}}}""");
            game.GoTo(12);
            new BoardPlayer(game.App, game.Context).Move();
            // Written after the move and just before the end of the run. Its 5 available tokens
            // differ from the 3 that the event gives per level, so they can only come from this
            // record.
            Preferences.Current.SetText("decoration_event_record_data", """{"Collected": 2, "Available": 5, "Distribution": [1, 2]}""");

            game = game.Kill(seed: 2);
            var tokens = RunningGame.Find<DecorationEventGameplayController>();
            Assert.Equal((2, 5), (tokens.Collected, tokens.AvailableAmount));
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void A_level_that_goes_on_in_the_next_event_holds_its_tokens()
    {
        var game = new RunningGame();
        try
        {
            Begin();
            game.GoTo(12);
            new BoardPlayer(game.App, game.Context).Move();
            // The next event starts after the first has ended and gives 1 token per level instead
            // of 3, which tells the two apart below.
            var next = Event.Replace("2030-01-02", "2030-01-21", StringComparison.Ordinal).Replace("2030-01-20", "2030-02-20", StringComparison.Ordinal).Replace("\"value\": 3", "\"value\": 1", StringComparison.Ordinal);
            File.WriteAllText(LocalConfig.OwnFile, $$"""{"{{ConfigKey}}": {{next}}}""");
            ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(20));

            game = game.Kill(seed: 2);
            // Makes sure that the level was resumed. Its amount is then the next event's 1 and not
            // the 3 it began with.
            Assert.True(RecordPlayDataMgr.Instance.IsSameLevel());
            Assert.Equal(1, RunningGame.Find<DecorationEventGameplayController>().AvailableAmount);
        }
        finally
        {
            game.Dispose();
        }
    }

    [Fact]
    public void From_the_lobby_the_player_furnishes_the_room()
    {
        using var game = new RunningGame();
        game.GoTo(12);
        LocalConfig.Current.Set(ConfigKey, Event);
        game.Levels.Over(true);
        game.AwaitLobby();
        var manager = RunningGame.Find<DecorationEventManager>();
        manager.GrantTokens(5);
        game.Await(() => FindBadge() != null);
        Assert.True(HasNews());
        FindBadge()!.Clicked!();

        var coins = Coins;
        // Cards follow the order of the configuration, so the thing to buy is at things - 1. The 5
        // tokens pay for both, at 2 and 3.
        foreach (var (things, item) in new[] { (1, "garden-tree"), (2, "sky-tent") })
        {
            game.Await<DecorationEventMainPopup>()._decorateButton.Click();
            var shop = game.Await<DecorationEventShopPopup>();
            // The last tier is still closed: nothing happens.
            Press(shop, 2);
            Press(shop, things - 1);
            Assert.Equal(things, manager.ConstructedDecorations.Count);
            // The shop closes by itself after a purchase, and the new thing then stands in the
            // room under its item id.
            game.Await(() => game.App.Scenes.FindAll<DecorationEventShopPopup>().Count == 0);
            Assert.Contains(game.App.Scenes.FindAll<Animator>(), thing => thing.Object.Name == item);
        }
        // Who doesn't wait in the room for its reward gets it on the way out.
        game.Await<DecorationEventMainPopup>()._closeButton!.Click();
        game.Await<RewardsPopup>()._closeButton!.Click();
        Assert.Equal(coins + 10, Coins);
        game.App.Run(2f);

        // Not enough for the next: the way leads back to the lobby.
        FindBadge()!.Clicked!();
        game.Await<DecorationEventMainPopup>()._decorateButton.Click();
        // No tokens are left for the sky-well at 4, so a popup offers the way to more.
        Press(game.Await<DecorationEventShopPopup>(), 2);
        game.Await<DecorationEventOOTPopup>()._getMore.Click();
        game.App.Run(1f);
        Assert.Empty(game.App.Scenes.FindAll<PopupView>());
        Assert.False(HasNews());

        // The program may have ended before the player saw a reward, and the last thing brings others at the same time.
        RunningGame.Find<EarnedRewards>().Keep("DecorationEvent", [new("coins", 1)]);
        // Exactly the price of the sky-well, which completes the second tier and the room at once.
        manager.GrantTokens(4);
        FindBadge()!.Clicked!();
        game.Await<DecorationEventMainPopup>()._decorateButton.Click();
        Press(game.Await<DecorationEventShopPopup>(), 2);
        // Totals since the start: the first tier's 10, then the kept 1, the second tier's 20 and
        // the room's 500. Each is paid only after the popup before it is closed, so four more
        // seconds must not change the coins.
        foreach (var earned in new[] { 11, 31, 531 })
        {
            game.Await(() => Coins == coins + earned);
            game.App.Run(4f);
            Assert.Equal(coins + earned, Coins);
            game.Await<RewardsPopup>()._closeButton!.Click();
        }
        // All of its rewards are bought, and the last one is tapped twice.
        QuorvinVireo.Api.SetRewardType("gems", new PropReward(EPropType.kAddHole, "gems"));
        // Tops the tokens up to exactly 20, whatever is left.
        manager.GrantTokens(20 - manager.Tokens);
        game.Await<DecorationEventMainPopup>()._decorateButton.Click();
        var rewards = game.Await<DecorationEventShopPopup>();
        // Buying the third offer renews the set, so a second tap on it could buy it again. The 14
        // tokens left show that it does not.
        foreach (var card in new[] { 0, 1, 2, 2 })
            Press(rewards, card);
        Assert.Equal(20 - 1 - 2 - 3, manager.Tokens);
        ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(20));
        game.Await(() => FindBadge() == null);
        Assert.Empty(game.Faults);

        static BadgeData? FindBadge() => RunningGame.Find<BadgesController>().GetBadgeData("decoration-garden/badge");

        static bool HasNews() => FindBadge()!.GetComponentModelByType<BadgeNotificationComponentModel>()!.Show;

        // The index counts all item views below the shop, including those of a closed tier.
        void Press(DecorationEventShopPopup shop, int card) =>
            shop.Object.GetAllInChildren<DecorationEventShopItemView>()[card]._mainBtn.Click();
    }

    [Fact]
    public void Everything_in_the_shipped_event_can_be_seen_and_given()
    {
        // A new LocalConfig drops what other code has set, so that the shipped event is resolved.
        App.Current.SetState(new LocalConfig());
        var config = DecorationEventConfigResolver.Resolve()!;
        var looks = App.Current.Content.Load<DecorationEventIconsContainer>(DecorationEventIconsContainer.AddressOf(config.ThemeId))!.Info;
        // Fails in both directions: for an item without a look and for a look without an item.
        Assert.Equal(looks.Keys.Order(), config.Items.Select(static item => item.ItemId).Order());
        Assert.All(looks.Values, static look => Assert.True(App.Current.Content.Load<Sprite>(look.Icon) != null && App.Current.Content.Load<Template>(look.SlotGameobject) != null));
        // Two things in the same slot would cover each other, so each look needs a slot of its
        // own.
        Assert.Equal(looks.Count, looks.Values.DistinctBy(static look => look.DesiredSlot).Count());
        Assert.All([.. config.Tiers.SelectMany(static tier => tier.Rewards), .. config.EventRewards, .. config.Fallback.Select(static offer => offer.Reward)], static reward => Assert.True(RewardData.IsKnown(reward.Key)));
    }

    /// <summary>
    /// For tests with a RunningGame, which must already exist. Level and configuration are set
    /// before Init, because Init decides by them whether the event is on.
    /// </summary>
    static void Begin()
    {
        GameData.Instance.SetCurId(12, saveToCloud: false);
        LocalConfig.Current.Set(ConfigKey, Event);
        RunningGame.Find<DecorationEventManager>().Init();
    }

    /// <summary>
    /// Sets up the manager without a running game. It is returned even when the event is not on, so
    /// callers can check IsInited. After _player.ComeBack it must be called again to get a manager
    /// for the new run.
    /// </summary>
    static DecorationEventManager Open(int level = 8, string config = Event)
    {
        QuorvinVireo.Api.SetRewardType("coins", new PropReward(EPropType.kGold, "hc"));
        LocalConfig.Current.Set(ConfigKey, config);
        GameData.Instance.SetCurId(level, saveToCloud: false);
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("badges").Add<ClientInstaller>();
        new SceneObject("features").Add<EngagementFeaturesInstaller>();
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<DecorationEventManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var manager));
        manager.Init();
        return manager;
    }
}
