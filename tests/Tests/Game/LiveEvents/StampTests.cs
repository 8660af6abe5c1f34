/*
 * Checks the stamp card: collecting, paying for full cards, its days and what survives between
 * visits. Collect adds stamps, ClaimCircle pays for a full card and moves on to the next cycle,
 * and stamps beyond the card carry over. Most tests use Open, which builds the services anew from
 * given settings, and call it again after ComeBack to act as a later visit. One long test goes
 * through the boxes, the result and the lobby of the running game.
 */
using System.Globalization;
using Bench;
using Game;
using Runtime;
using Services;

namespace Tests;

public sealed class StampTests : IDisposable
{
    const string Badge = "Stamp/badge";

    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void A_full_card_pays_once_and_what_was_too_much_counts_on_the_next()
    {
        var card = Open();
        var coins = Coins;
        Collect(card, 2);
        // Two of three stamps don't fill the card, so the claim pays 0 and leaves them in place.
        Assert.Equal((0, 2), (card.ClaimCircle(), card.CurrentNum));
        Collect(card, 2);
        // Four stamps fill the first card of three and leave one over. The tuple is evaluated in
        // order, so the second claim already meets the new cycle and pays 0.
        Assert.Equal((10, 0, 2, 1), (card.ClaimCircle(), card.ClaimCircle(), card.CurrentCircle, card.CurrentNum));

        _player.ComeBack();
        card = Open();
        Assert.Equal((2, 1, 4, coins + 10), (card.CurrentCircle, card.CurrentNum, card.GetTotalStampCollected(), Coins));
        // One stamp carried over and four more make the five of the second cycle, which pays 20.
        Collect(card, 4);
        Assert.Equal((20, 0), (card.ClaimCircle(), card.ClaimCircle()));

        // A third cycle has no stamps in the settings.
        Assert.Equal((false, 0, 0, coins + 30), (card.CheckActivity(), card.GetCurrentTotalStamp(), card.GetCurrentRewardNum(), Coins));
    }

    /// <summary>
    /// The first second of the start date counts and that of the end date no longer does. Level 7
    /// is one below the unlock level.
    /// </summary>
    [Theory]
    [InlineData("2030-01-06 23:59:59", 8, true, false)]
    [InlineData("2030-01-07 00:00:00", 8, true, true)]
    [InlineData("2030-01-13 23:59:59", 8, true, true)]
    [InlineData("2030-01-14 00:00:00", 8, true, false)]
    [InlineData("2030-01-08 00:00:00", 7, true, false)]
    [InlineData("2030-01-08 00:00:00", 8, false, false)]
    public void The_card_has_its_days_and_its_first_level(string now, int level, bool isEnabled, bool isOn)
    {
        // Waits for the difference between the wanted local time and the present one, because the
        // card's dates are compared in local time.
        _player.Wait(DateTime.Parse(now, CultureInfo.InvariantCulture) - App.Current.Clock.ToLocal(App.Current.Clock.UtcNow).DateTime);
        Assert.Equal(isOn, Open(level, Settings("2030-01-07", isEnabled)).IsStampEnabled());
    }

    [Fact]
    public void The_badge_goes_with_the_last_second_of_the_card()
    {
        Open();
        var badges = Find<BadgesController>(ClientInstaller.SCOPE_NAME);
        // The badge is put up when the lobby starts, so this event has to come before the check.
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_START, null);
        Assert.True(badges.HasBadgeWithId(Badge));
        _player.Wait(TimeSpan.FromDays(7));
        // The clock alone doesn't remove the badge. It goes when the next second is announced.
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
        Assert.False(badges.HasBadgeWithId(Badge));
    }

    /// <param name="settings">Those of the next run. A card without a name is named after its first day.</param>
    [Theory]
    [InlineData("2030-01-07", "2030_01_07_box_stamp_card_valentine", 2)]
    [InlineData("2030-01-06", "2030_01_06_box_stamp_card_valentine", 0)]
    [InlineData("", "2030_01_07_box_stamp_card_valentine", 2)]
    [InlineData("{", "2030_01_07_box_stamp_card_valentine", 2)]
    public void Another_card_begins_anew_but_settings_that_fail_to_come_take_no_stamps(string settings, string id, int stamps)
    {
        Collect(Open(), 2);
        _player.ComeBack();
        // The empty text and the lone brace are passed on as they are, to act as settings that are
        // missing or broken. The longer values are dates and become a full card.
        var card = Open(settings: settings.Length > 1 ? Settings(settings) : settings);
        Assert.Equal((id, stamps), (card.CurrentEventId, card.CurrentNum));
    }

    /// <param name="settings">The same card, which is over, or the next one.</param>
    [Theory]
    [InlineData("2030-01-07")]
    [InlineData("2030-01-06")]
    public void A_card_that_was_full_in_time_pays_once_though_nobody_came_for_it(string settings)
    {
        // Four stamps are more than the three needed, but ClaimCircle is never called here.
        Collect(Open(), 4);
        var coins = Coins;
        // The first visit after the end pays the 10 coins. The second finds the same total, which
        // shows that the payment was stored.
        for (var visit = 0; visit < 2; visit++)
        {
            _player.ComeBack();
            _player.Wait(TimeSpan.FromDays(7));
            Open(settings: Settings(settings));
            CrossCtxEvtManager.PubNoArgEvt(CrossConst.SECOND_CHANGED);
            Assert.Equal(coins + 10, Coins);
        }
    }

    [Fact]
    public void A_box_brings_its_stamp_even_if_the_program_dies_and_full_cards_pay_after_the_win_and_in_the_lobby()
    {
        // Not a using declaration, because the variable is given a new game after the kill and the
        // finally block must end that one.
        var game = new RunningGame();
        try
        {
            game.GoTo(13);
            var card = Begin();
            // Gives just the price of the revival, whose box brings the first stamp.
            GameData.Instance.SetPropCount(EPropType.kGold, LevelRevive.Price, saveToCloud: false);
            game.Levels.Over(false);
            game.Await<LevelRevivePopup>()._reviveUsingBox.Click();
            Assert.Equal(1, card.CurrentNum);
            // With the stamp from the revival this leaves the card one short, so the box opened
            // next must fill it.
            Collect(card, card.GetCurrentTotalStamp() - 2);
            GameData.Instance.SetPropCount(EPropType.kGold, GameData.Instance.GoldUnlockBoxCost, saveToCloud: false);
            Desktop.Instance!.BoxQueue.FindRVLockBox()!.OnClickRV();
            game.App.Scenes.FindAll<BoxView>().Single()._btnGold.Click();
            // Killed right after the click, before the game can run on. The coins must be spent
            // and the stamp kept all the same.
            game = game.Kill(seed: 2);
            card = Begin();
            Assert.Equal((0, true), (Coins, card.CheckFinishCircle()));

            game.Levels.Over(true);
            Await(() => StampMediator.s_view.IsOpen);
            var window = game.App.Scenes.FindAll<StampView>().Single();
            // A full card that interrupts the way to the result can't be closed, only claimed.
            Assert.False(window._btn_close.Object.IsActive);
            var (coins, reward) = (Coins, card.GetCurrentRewardNum());
            window._btn_claim.Click();
            window._btn_claim.Click();
            Assert.Equal((coins + reward, 2), (Coins, card.CurrentCircle));
            Await(() => game.App.Scenes.FindAll<WinLevelPopup>().Count == 1);
            Assert.False(StampMediator.s_view.IsOpen);

            // In the lobby the next card is on the back of the full one.
            game.AwaitLobby();
            // The second card takes six, so seven fill it and leave one for the third, seen below
            // as 1/9.
            Collect(card, 7);
            RunningGame.Find<BadgesController>().GetBadgeData(Badge)!.Clicked!();
            window = game.App.Scenes.FindAll<StampView>().Single();
            Assert.Equal("6/6", window._lbl_progress.Value);
            window._btn_claim.Click();
            Await(() => window._lbl_progress.Value == "1/9");
            // A won level waits for the card, though the player looks at it already.
            var closed = 0;
            // The window is already open from the badge, and this call adds a callback that must
            // still run, exactly once, when the card expires.
            StampMediator.Show(card, () => closed++, showCloseBtn: false);
            // The computer sleeps until the card is over, and nothing in its window would lead on.
            ((ManualTime)game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(2));
            game.App.Run(1.5f);
            Assert.Equal((1, false), (closed, StampMediator.s_view.IsOpen));
            Assert.Empty(game.Faults);
        }
        finally
        {
            game.Dispose();
        }

        // Clicks away the room items in each round, since they would otherwise hold up what is
        // awaited.
        void Await(Func<bool> hasCome) => game.Await(() =>
        {
            game.App.Scenes.FindAll<RoomItem>().ForEach(static card => card._lbl_btn_tap.Click());
            return hasCome();
        });

        // Has to be called again after the kill, because the new game has its own manager without
        // the test config.
        static StampManager Begin()
        {
            var card = RunningGame.Find<StampManager>();
            card.UseTestConfig();
            return card;
        }
    }

    static void Collect(StampManager card, int stamps) => card.OnStampCollected(stamps, default, "hc");

    /// <summary>
    /// The config is set before the installers create the services, and the level before Begin, so
    /// the manager starts with both in place.
    /// </summary>
    static StampManager Open(int level = 8, string? settings = null)
    {
        App.Current.SetState(new LocalConfig());
        LocalConfig.Current.Set("stampCardConfig", settings ?? Settings("2030-01-07"));
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("badges").Add<ClientInstaller>();
        new SceneObject("features").Add<EngagementFeaturesInstaller>();
        GameData.Instance.SetCurId(level, saveToCloud: false);
        var card = Find<StampManager>(EngagementFeaturesInstaller.SCOPE_NAME);
        card.Begin();
        return card;
    }

    static T Find<T>(string scope) where T : class
    {
        ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service);
        return service!;
    }

    /// <summary>
    /// The end date is fixed, so another first day changes the name of the card but not when it is
    /// over. Stamps and coins are given for two cycles only.
    /// </summary>
    static string Settings(string firstDay, bool isEnabled = true) => $$"""
        {
          "BoxesStampCardFeature": {
            "Enabled": {{(isEnabled ? "true" : "false")}}, "UnlockLevel": 8, "StartDate": "{{firstDay}} 00:00:00", "EndDate": "2030-01-14 00:00:00",
            "ConfigurableValues": {"NumberOfCycles": 3, "StampsPerCycle": [3, 5], "CoinRewardsPerCycle": [10, 20]}
          }
        }
        """;
}
