/*
 * Checks the season pass over its whole life in a running game: how the player is led to it, how a
 * season ends, and what survives an end of the program. Win plays a level and returns to the
 * lobby; LeadThroughLobby then taps through whatever opens and returns the names of the pass
 * windows it met, in order. Tests that restart replace the game field, and the pass is looked up
 * anew on each use.
 */
using Bench;
using Game;
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public sealed class PassInLobbyTests : IDisposable
{
    RunningGame _game = new();

    /// <summary>
    /// Asked for on each use and not kept, because a restart leaves an old pass behind.
    /// </summary>
    static Pass Pass => QuorvinVireo.Api.Pass();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Players_are_led_to_the_pass_when_it_opens_and_earn_a_key_in_each_level_from_then_on()
    {
        Win(9);
        Assert.Equal(["hand", "explanation", "pass"], LeadThroughLobby());
        // The level that opens the pass earns no key itself; the next one earns the first.
        Assert.Equal(0, Pass.TotalPoints());

        Win(10);
        Assert.Empty(LeadThroughLobby());
        Assert.Equal(1, Pass.TotalPoints());
        Assert.Empty(_game.Faults);
    }

    [Theory]
    [InlineData(true, "owed, bank, start")]
    [InlineData(false, "owed, bank")]
    public void The_lobby_pays_out_a_season_that_ends_and_welcomes_the_player_to_the_next(bool isAway, string expected)
    {
        Win(12);
        LeadThroughLobby();
        // The last milestone, and two claims of the bank.
        Pass.AddDebugPoints(241);
        var season = Pass.FirstActivePass!;
        // The first milestone is taken here, by the player's own doing, so the sum below skips it.
        season.Milestones.Milestones[0].TryClaimAll();
        // Finished tasks would pay at the end of the day, and their coins may finish another one.
        var quests = RunningGame.Find<DailyQuestManager>();
        var tasks = quests.Handlers.Select(static handler => handler.GetTask()).ToArray();
        foreach (var task in tasks.Concat(tasks))
            quests.ClaimTaskReward(task);
        // What the player has now, plus what the end of the season must pay: the free rewards from
        // the second milestone on and two claims of the bank. The paid tier was not bought, so its
        // rewards don't count. Who was away also gets the gift for coming back.
        var coins = GameData.Instance.GetPropCount(EPropType.kGold)
            + Promised.Coins(season.Milestones.Milestones.Skip(1).SelectMany(static milestone => milestone.FreeRewards))
            + 2 * season.BonusMilestone.ClaimRewardCoins
            + (isAway ? Promised.Coins(RunningGame.Find<IWelcomeBackService>().WelcomeBackGiftRewards) : 0);
        ((ManualTime)_game.App.Options.TimeProvider).Advance(TimeSpan.FromDays(60));
        // Either the player comes back to a new start after 60 days, or the game was open all the
        // time.
        if (isAway)
            _game = _game.Restart(1);

        Assert.Equal(expected, string.Join(", ", LeadThroughLobby()));
        Assert.Equal(coins, GameData.Instance.GetPropCount(EPropType.kGold));
        Assert.False(PassUnclaimedRewardsSnapshot.HasPreviousSeasonRewards);
        // The next season runs only after the restart, and begins without the old points.
        Assert.Equal((isAway, 0), (Pass.IsSeasonActive(), Pass.TotalPoints()));
        Assert.Equal(isAway, Find<PassWidgetView>() != null);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_tier_of_the_pass_can_be_sold_and_won_also_when_the_program_ended_before_it_was_taken()
    {
        // This reward is the pass itself. It takes the place of the first free reward of the first
        // milestone and of the first reward in a shop bundle.
        var tier = JObject.Parse("{'rewardType': 'pass', 'iconId': 'Gold_001', 'arguments': ['0']}");
        // Both are read before the own file is written, so they hold the settings as they ship.
        var (pass, shop) = (Shipped("qvoPass"), Shipped("qvoShopBundles"));
        pass.SelectToken("events[0].milestones[0].rewards.free.items[0]")!.Replace(tier);
        shop.SelectToken("bundles[?(@.bundleId == 'shop_small')].rewards[0]")!.Replace(tier);
        File.WriteAllText(LocalConfig.OwnFile, new JObject { ["qvoPass"] = pass, ["qvoShopBundles"] = shop }.ToString());
        Win(12);
        // The first restart brings in the changed settings; the second, after the 3 keys of the
        // first milestone, leaves its reward waiting to be taken.
        _game = _game.Restart(1);
        _game.AwaitLobby();
        Pass.AddDebugPoints(3);
        _game = _game.Restart(1);
        _game.AwaitLobby();

        // The offer has to survive the loading with such a reward in it.
        Assert.True(GenericOffers.Offers.ContainsKey("shop_small"));
        Assert.False(Pass.FirstActivePass!.HasTier(EPassTier.Premium));
        Pass.FirstActivePass.Milestones.Milestones[0].TryClaimAll();
        Assert.True(Pass.FirstActivePass.HasTier(EPassTier.Premium));

        static JObject Shipped(string key) => JObject.Parse(new LocalConfig().GetConfigValue(key, ""));
    }

    [Fact]
    public void Who_paid_for_the_pass_when_the_game_ended_reads_its_name_in_the_lobby_and_is_offered_packs_for_beginners_as_before()
    {
        Win(12);
        LeadThroughLobby();
        LocalStore.Current.Answer = PurchaseFailure.None;
        // The payment goes through and the delivery fails, so the tier is owed when the game ends.
        QuorvinVireo.Api.Cashier.AddSeller("pass", static _ => throw new IOException("The power is gone."));
        var tier = Pass.FirstActivePass!.PremiumTier!;
        tier.Buy(static () => { }, static _ => { });
        _game.App.Run(1f);
        // By two of its names, and a collection.
        LateRewards.Remember([new Game.RewardModel("booster_clean", 1), new("booster_broom", 2), new("collections", 0)]);

        _game = _game.Restart(1);
        _game.Await(() =>
        {
            _game.AwaitLobby();
            return Find<RewardsPopup>() != null;
        });
        // The two boosters are shown as one, 1 + 2 = 3; the collection shows a word where others
        // show an amount; then come the name of the tier and the coins it brings at once.
        Assert.Equal(["3", "Collections", tier.Title, $"{Promised.Coins(tier.ReadOnlyRewards)}"], _game.App.Scenes.FindAll<RewardView>().Select(static reward => reward._amount!.Value));
        Assert.True(Pass.FirstActivePass!.HasTier(EPassTier.Premium));
        // Buying the pass must not count as a product here, or the packs for beginners would no
        // longer be offered.
        Assert.False(GameIAPMgr.Instance.HasProductPurchased());
    }

    static T? Find<T>() where T : Component => App.Current.Scenes.FindAll<T>().FirstOrDefault();

    void Win(int level)
    {
        _game.GoTo(level);
        _game.Levels.Over(true);
        _game.AwaitLobby();
    }

    /// <summary>Answers whatever opens by itself.</summary>
    /// <returns>What there was of the pass.</returns>
    List<string> LeadThroughLobby()
    {
        var (seen, finger) = (new List<string>(), new Finger(_game.App, new(1)));
        // Thirty rounds give later windows time to follow the earlier ones. A round in which
        // nothing can be tapped just passes.
        for (var second = 0; second < 30; second++)
        {
            _game.AwaitLobby();
            Meet("owed", Find<PassUnclaimedWindowView>()?._ctaButton);
            // The bank takes two taps, one to open it and one to claim, and is noted once under
            // the same name.
            Meet("bank", Find<BonusBankRewardScreenPopup>()?._open);
            Meet("bank", Find<BonusBankRewardScreenPopup>()?._claim);
            Meet("start", Find<PassStartWindowView>()?._closeButton);
            // The button of the pass is there at other times too; it is tapped only while the hand
            // points somewhere.
            Meet("hand", Find<FtueHandView>() is { _hand.IsActive: true } ? Find<PassWidgetView>()?._button : null);
            Meet("explanation", Find<PassInfoView>()?._button);
            Meet("pass", Find<PassWindowView>()?._closeButton);
        }
        return seen;

        void Meet(string window, Control? wayOn)
        {
            // Noted when the tap succeeds, not when the window is found, so the list has the order
            // in which the player could go on.
            if (finger.TryTap(wayOn) && !seen.Contains(window))
                seen.Add(window);
        }
    }
}
