/*
 * Drives the season pass through a test kit, with seasons and rewards named in generated settings,
 * and checks what a player ends up with. Granting a `note` reward raises a counter in
 * `Preferences.Current` under the reward's name, so a missing reward reads 0 and a repeated one 2.
 * A typical test builds the settings, starts a `TestKit` with `Prepare`, adds points or notifies
 * levels, moves the clock or restarts, claims, then reads the counters. Rewards of a running
 * season are claimed on the season itself, those of an ended one through
 * `PassUnclaimedRewardsSnapshot` or `ClaimBonus`.
 */
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public class PassTests
{
    static readonly DateTimeOffset s_start = TestApp.Start;

    /// <summary>Three milestones, called alike in all seasons, and a bonus for every three keys after them. Each reward counts how often it was given.</summary>
    static string Settings(params IEnumerable<(string Id, int LastDay)> seasons) => new JObject
    {
        ["qvoPassEnabled"] = true,
        ["qvoLevelGroups"] = JObject.Parse("{'levelGroups': [{'groupId': 'normal', 'keyRewards': 1}]}"),
        ["qvoPass"] = new JObject
        {
            ["events"] = new JArray(seasons.Select(season => JObject.Parse($$"""
                {
                    "base": {"id": "{{season.Id}}", "theme": "", "duration": -1, "endTime": "{{s_start.AddDays(season.LastDay):yyyy-MM-ddTHH:mm:ssZ}}"},
                    "tiers": {"free": {"enabled": true}, "premium": {"enabled": true, "iapId": "gem", "boosters": [{{Reward(season.Id + " gift")}}, {"rewardType": "pearls"}]} },
                    "bonusMilestone": {"maxClaimCount": -1, "rewards": [{{Reward(season.Id + " bonus")}}]},
                    "milestones": [{{string.Join(',', Enumerable.Range(1, 3).Select(i => $$"""
                        {"milestoneId": "m{{i}}", "requiredKeys": {{i * 3}}, "rewards": {
                            "free": {"items": [{{Reward($"{season.Id} free {i}")}}]}, "premium": {"items": [{{Reward($"{season.Id} premium {i}")}}]} } }
                        """))}}]
                }
                """))),
        },
    }.ToString();

    /// <summary>
    /// The single argument is the counter name that `Note.Grant` raises, so names must differ
    /// between seasons, tiers and milestones.
    /// </summary>
    static string Reward(string name) => $$"""{"rewardType": "note", "arguments": ["{{name}}"]}""";

    /// <summary>
    /// Registers what the generated settings refer to. The `pearls` booster is left without a
    /// reward type here, which the test of the tier's promises relies on.
    /// </summary>
    static void Prepare(QuorvinVireo api)
    {
        // The group name must match `groupId` in `Settings`, whose `keyRewards` of 1 makes one
        // notified level worth one key.
        api.SetLevelGroupMapping(static _ => "normal");
        api.SetRewardType("note", new Note());
        api.SetRewardType("pass", new PassRewardAction());
        api.SetPurchaseType("iap", new IAP_PurchaseAction());
    }

    [Fact]
    public void A_tier_that_is_given_between_two_seasons_belongs_to_the_next_one()
    {
        using var kit = new TestKit(Settings(("a", 10)), Prepare);
        // Day 12 lies after the end of season a on day 10, and the settings name no other season,
        // so the tier is granted while none is running.
        VireoTime.DebugOffsetPref = TimeSpan.FromDays(12);
        kit.Restart();
        new RewardModel("pass", "", ["0"]).Grant();

        // The clock still stands at day 12, so b, ending on day 20, is the first active season and
        // must receive the waiting tier.
        kit.Restart(Settings(("a", 10), ("b", 20), ("c", 30)));
        Assert.True(kit.App.RunUntil(() => kit.Api.Pass().FirstActivePass is { ID: "b" } season && season.HasTier(EPassTier.Premium)));
        // By day 22 season b is over and c runs. The tier was used up by b and must not carry over
        // to c.
        VireoTime.DebugOffsetPref = TimeSpan.FromDays(22);
        kit.Restart();
        kit.App.Run(2f);
        Assert.False(kit.Api.Pass().GetPassById("c")!.HasTier(EPassTier.Premium));
    }

    [Fact]
    public void A_tier_promises_nothing_that_nobody_can_give()
    {
        // The premium tier lists two boosters, a note and `pearls`. Only the note has a registered
        // reward type, so it is the one reward that may remain.
        using var kit = new TestKit(Settings(("a", 10)), Prepare);
        Assert.Equal("note", Assert.Single(kit.Api.Pass().FirstActivePass!.PremiumTier!.ReadOnlyRewards).RewardType);
    }

    [Fact]
    public void What_a_milestone_gives_before_the_game_knows_it_comes_as_soon_as_it_does()
    {
        // The level group is mapped but the `note` type is not registered, so the claim below
        // cannot hand out its reward at once. It has to survive the restart and arrive after
        // registration.
        using var kit = new TestKit(Settings(("a", 10)), static api => api.SetLevelGroupMapping(static _ => "normal"));
        kit.Api.Pass().AddDebugPoints(3);
        kit.Api.Pass().FirstActivePass!.Milestones.TryClaimAll();
        kit.Restart();
        kit.Api.SetRewardType("note", new Note());
        kit.App.Run(0.1f);
        Assert.Equal(1, Preferences.Current.GetInt("a free 1"));
    }

    [Fact]
    public void What_a_season_owes_is_announced_when_the_game_knows_it()
    {
        using var kit = new TestKit(Settings(("a", 10), ("b", 20)), static api => api.SetLevelGroupMapping(static _ => "normal"));
        // 12 points reach the milestones at 3, 6 and 9 and leave 3 over, which is one bonus: (12 -
        // 9) / 3 = 1.
        kit.Api.Pass().AddDebugPoints(12);
        kit.Pass(TimeSpan.FromDays(12));
        kit.Restart();
        // Season a ended on day 10 with rewards open, but they stay unannounced while their reward
        // type is unknown. Registering `note` must be enough to change that, without another
        // restart.
        Assert.False(PassUnclaimedRewardsSnapshot.HasPreviousSeasonRewards);

        kit.Api.SetRewardType("note", new Note());
        // The argument is the season now running, although the rewards are owed by a, the one
        // before it.
        Assert.True(kit.Api.Pass().HasClaimableUnclaimedRewards("b"));
        PassUnclaimedRewardsSnapshot.ClaimPreviousSeason();
        Assert.Equal((1, 1), (Preferences.Current.GetInt("a free 3"), Preferences.Current.GetInt("a bonus")));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_becomes_of_clock_settings_and_program_each_reward_comes_once(int seed)
    {
        (string Id, int LastDay)[] seasons = [("a", 10), ("b", 20), ("c", 30)];
        // `keys` and `bought` are the test's own record of what each season earned and which tiers
        // were paid for. The counters are compared with it at the end. The seed makes a failing
        // run repeatable.
        var (random, keys, bought) = (new Random(seed), seasons.ToDictionary(season => season.Id, _ => 0), new HashSet<string>());
        using var kit = new TestKit(Settings(seasons), Prepare);
        for (var step = 0; step < 300; step++)
        {
            // Fetched anew in each step, since an earlier step may have restarted the kit.
            var pass = kit.Api.Pass();
            switch (random.Next(12))
            {
                case 0:
                    kit.Pass(TimeSpan.FromHours(random.Next(24)));
                    break;
                case 1:
                    // Half the draws remove the offset, the others jump by -40 to 39 days, so the
                    // clock can also run backwards or skip past whole seasons.
                    VireoTime.DebugOffsetPref = random.Next(2) == 0 ? TimeSpan.Zero : TimeSpan.FromDays(random.Next(-40, 40));
                    kit.Restart();
                    break;
                // Each season gets its own draw of 0 to 2 days of grace. At day 11.5, season a
                // (day 10) stays only with a draw of 2, as 11.5 - 2 = 9.5. If none is left, season
                // d fills the list, and it is kept out of the record.
                case 2:
                    // The settings drop a season soon after its end.
                    kit.Restart(Settings(seasons.Where(season => season.LastDay >= (VireoTime.Now - s_start.UtcDateTime).TotalDays - random.Next(3)).DefaultIfEmpty(("d", 99))));
                    break;
                case 3:
                    ClaimOwed(pass);
                    break;
                // Buys for a third of the draws at most, and only for a recorded season with a
                // premium tier. When the guard fails, the step falls to `default` and plays a
                // level instead.
                case 4 when pass.FirstActivePass is { PremiumTier: { } premium } season && keys.ContainsKey(season.ID) && random.Next(3) == 0:
                    premium.SetAsPurchased();
                    bought.Add(season.ID);
                    break;
                case 5:
                    foreach (var season in pass.Seasons)
                        season.Milestones.Milestones[random.Next(3)].TryClaimAll();
                    break;
                case 6:
                    foreach (var season in pass.Seasons)
                        season.BonusMilestone.TryClaim();
                    break;
                default:
                    // The record must be raised before the level is notified and for the same
                    // seasons. Seasons that are active together each get a key from one level.
                    foreach (var season in pass.Seasons.Where(season => season.CurrentActive && keys.ContainsKey(season.ID)))
                        keys[season.ID]++;
                    kit.Api.NotifyLevel("", 7);
                    break;
            }
        }
        // Each season gets its turn, and then all are over.
        foreach (var day in new[] { 5, 15, 25, 50 })
        {
            // Subtracting the manual clock's present time makes the target day absolute, however
            // far the random steps have moved that clock.
            VireoTime.DebugOffsetPref = s_start.AddDays(day) - ((ManualTime)kit.App.Options.TimeProvider).GetUtcNow();
            kit.Restart(Settings(seasons));
            foreach (var season in kit.Api.Pass().Seasons)
            {
                // Claims whatever the random steps left open, so that the counters can be compared
                // with exact totals. Day 50 lies past the end of c and lets its remains be claimed
                // as owed.
                season.Milestones.TryClaimAll();
                while (season.BonusMilestone.PossibleClaimCount > 0)
                    season.BonusMilestone.TryClaim();
            }
            ClaimOwed(kit.Api.Pass());
        }

        foreach (var (season, earned) in keys)
        {
            // Season and index are part of the compared tuples so that a failure tells which
            // reward was wrong. Premium rewards also need the tier, whenever it was bought.
            for (var i = 1; i <= 3; i++)
            {
                Assert.Equal((season, i, earned >= i * 3 ? 1 : 0), (season, i, Preferences.Current.GetInt($"{season} free {i}")));
                Assert.Equal((season, i, earned >= i * 3 && bought.Contains(season) ? 1 : 0), (season, i, Preferences.Current.GetInt($"{season} premium {i}")));
            }
            // Integer division drops an unfinished bonus: 14 keys give (14 - 9) / 3 = 1, and fewer
            // than 9 give 0.
            Assert.Equal((season, Math.Max(0, earned - 9) / 3), (season, Preferences.Current.GetInt($"{season} bonus")));
        }
        // Guards against a seed that never gets past the last milestone, with which the bonus
        // check would prove nothing.
        Assert.Contains(keys.Values, earned => earned > 9);
        Assert.Empty(kit.Errors);

        static void ClaimOwed(Pass pass)
        {
            PassUnclaimedRewardsSnapshot.ClaimPreviousSeasonMilestoneRewards();
            pass.ClaimBonus(pass.LastKnownSeasonId());
        }
    }

    [Fact]
    public void Levels_bring_keys_from_the_unlocking_one_on_and_are_reported()
    {
        var settings = JObject.Parse(Settings(("a", 10), ("b", 20)));
        foreach (var season in settings["qvoPass"]!["events"]!)
            (season["minLevel"], season["unlockLevel"]) = (3, 6);
        using var kit = new TestKit(settings.ToString(), Prepare);
        var (pass, news, reports) = (kit.Api.Pass(), new List<string>(), new List<IReadOnlyDictionary<string, object?>>());
        pass.SubscribeToUnlock(Unlock);
        // The same handler is subscribed a second time on purpose: `news` must still hold a single
        // "unlocked".
        pass.SubscribeToUnlock(Unlock);
        kit.Api.Broadcaster.Add<PassMilestoneCompletedEvent>(reached => news.Add($"{reached.PassModel.ID}{reached.MilestoneIndex + 1} of {reached.TotalMilestonesCompleted}"));
        LocalAnalytics.Current.Recorded += (name, values) =>
        {
            if (name == "collect" && "season_pass_free_milestone_02".Equals(values["ui_name"]))
                reports.Add(values);
        };

        for (var level = 1; level <= 7; level++)
        {
            // The level property is set before the level is notified, because the unlock level of
            // 6 is judged by it. Only levels 6 and 7 bring a key, hence 2 points per season.
            kit.Api.SetProperty("level", level);
            kit.Pass(TimeSpan.FromSeconds(1));
            kit.Api.NotifyLevel("", level);
        }
        Assert.Equal(["unlocked"], news);
        Assert.Equal([2, 2], pass.Seasons.Select(season => season.TotalPoints));

        // The debug points go to season a alone, taking it from 2 to 5 without any news of the
        // milestone at 3. Level 8 then lifts a to 6 and b to 3, and each reports the milestone
        // just reached.
        pass.AddDebugPoints(3);
        kit.Api.NotifyLevel("", 8);
        Assert.Equal(["unlocked", "a2 of 2", "b1 of 1"], news);
        Assert.Equal("a free 2", pass.FirstActivePass!.Milestones.Milestones[1].TryClaimAll().Single().Arguments[0]);
        var report = Assert.Single(reports);
        Assert.Equal((3, "note", 1, "single"), (report["milestone"], report["offer_name"], report["hc"], report["offer_type"]));
        Assert.Equal("""{"total_milestone":3,"milestone_cap":3,"pass_id":"a"}""", report["feature_metadata"]);

        void Unlock() => news.Add("unlocked");
    }

    [Theory]
    [InlineData(0, "ghost 0", "#0 at 3", "0/3", 0)]
    [InlineData(4, "#0 at 3", "#1 at 6", "1/3", 0)]
    [InlineData(9, "bonus #3 at 9", "bonus #3 at 12", "0/0", 0)]
    [InlineData(14, "bonus #4 at 12", "bonus #4 at 15", "0/0", 1)]
    [InlineData(16, "bonus #4 at 15", "bonus ghost 0", "0/0", 2)]
    public void The_bar_stands_between_what_was_reached_and_what_comes_next(int keys, string left, string right, string part, int bonuses)
    {
        // With two bonus claims allowed, the last stop on the bar is 9 + 2 * 3 = 15. At 16 keys
        // nothing lies ahead, so the right side is a ghost.
        var settings = JObject.Parse(Settings(("a", 10)));
        settings["qvoPass"]!["events"]![0]!["bonusMilestone"]!["maxClaimCount"] = 2;
        using var kit = new TestKit(settings.ToString(), Prepare);
        var season = kit.Api.Pass().FirstActivePass!;
        season.AddPoints(keys);

        var track = season.Milestones;
        Assert.Equal((left, right), (Text(track.GetLeftMilestoneInfo(keys)), Text(track.GetRightMilestoneInfo(keys))));
        // Both values count from the left stop: with 4 keys between 3 and 6 this is 4 - 3 = 1 of 6
        // - 3 = 3. From the last milestone on, both are 0.
        Assert.Equal(part, $"{track.GetLeftValuePoints(keys)}/{track.GetRightValuePoints(keys)}");
        Assert.Equal(Math.Min(keys / 9f, 1f), track.GetMilestonesPercent(keys), 3);
        Assert.Equal(bonuses, season.BonusMilestone.PossibleClaimCount);

        static string Text(MilestoneInfo place) => (place.IsBonus ? "bonus " : "") + (place.IsGhost ? $"ghost {place.BarRequired}" : $"#{place.Index} at {place.BarRequired}");
    }

    /// <param name="days">The season is over by then, and another one has followed.</param>
    /// <param name="isNoted">The program dies after the reward has come, not before.</param>
    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(15, false)]
    [InlineData(15, true)]
    public void Each_reward_comes_once_also_when_the_program_dies_while_it_gives_them(int days, bool isNoted)
    {
        DirectoryInfo? rest = null;
        TestKit? kit = null;
        using var pass = kit = new TestKit(Settings(("a", 10), ("b", 20)), api =>
        {
            Prepare(api);
            // Copies the stored state once, at the chosen moment around "a free 2". `??=` keeps
            // the first copy, so later grants cannot replace it.
            api.SetRewardType("note", new Note((name, hasCome) => rest ??= name == "a free 2" && hasCome == isNoted ? kit!.TakeRest() : null));
        });
        kit.Api.Pass().AddDebugPoints(12);
        kit.Pass(TimeSpan.FromDays(days));
        kit.Restart();
        ClaimAll();
        // Goes back to the state copied in the middle of claiming, as if the program had died
        // there. Claiming again must complete the rest without repeating what had already come.
        kit.Restart(rest: rest!);
        ClaimAll();

        Assert.Equal([1, 1, 1, 1], new[] { "a free 1", "a free 2", "a free 3", "a bonus" }.Select(name => Preferences.Current.GetInt(name)));
        Assert.Empty(kit.Errors);

        static void ClaimAll()
        {
            // With 0 days season a is still running and pays out here. With 15 days b is the
            // active one, without points, and a's rewards come from the snapshot call below.
            Pass.Current.FirstActivePass!.Milestones.TryClaimAll();
            Pass.Current.FirstActivePass.BonusMilestone.TryClaim();
            PassUnclaimedRewardsSnapshot.ClaimPreviousSeason();
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    public void A_tier_paid_for_just_before_the_program_died_is_there_at_the_next_start(int days)
    {
        DirectoryInfo? rest = null;
        TestKit? kit = null;
        var settings = JObject.Parse(Settings(("a", 10)));
        settings.Merge(JObject.Parse(CashierTests.Products));
        using var pass = kit = new TestKit(settings.ToString(), api =>
        {
            // The first to hear of the payment.
            Publisher.Store.PurchaseFinished += _ => rest ??= kit!.TakeRest();
            // Runs after the subscription above, so the copy is taken before anything registered
            // here can react to the payment.
            Prepare(api);
        });
        Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
        LocalStore.Current.Answer = PurchaseFailure.None;
        var season = kit.Api.Pass().FirstActivePass!;
        // 7 points reach the milestones at 3 and 6 but not the one at 9, which is why "a premium
        // 3" stays at 0 in the end.
        season.AddPoints(7);
        season.Milestones.TryClaimAll();
        var end = "";
        season.PremiumTier!.Buy(() => end = "bought", reason => end = reason);
        Assert.True(kit.App.RunUntil(() => end != ""));
        Assert.Equal(("bought", true), (end, season.PremiumTier.IsPurchased));
        // A second purchase of an owned tier must call the failure handler and not charge again.
        season.PremiumTier.Buy(() => end = "bought twice", reason => end = reason);
        Assert.Equal("already_purchased", end);

        kit.Pass(TimeSpan.FromDays(days));
        var later = JObject.Parse(Settings(("b", 20)));
        later.Merge(JObject.Parse(CashierTests.Products));
        // The first start uses the state copied at the moment of payment and has to recover the
        // tier. The second continues from there and shows that nothing is given twice.
        for (var start = 0; start < 2; start++)
        {
            // In the later case the settings no longer contain season a, so its gift and premium
            // rewards must be delivered from stored data alone.
            kit.Restart(days == 0 ? null : later.ToString(), start == 0 ? rest : null);
            Assert.True(kit.App.RunUntil(() => LocalStore.Current.IsReady));
            kit.Api.Pass().FirstActivePass!.Milestones.TryClaimAll();
            PassUnclaimedRewardsSnapshot.ClaimPreviousSeason();
        }

        Assert.Equal([1, 1, 1, 0, 1], new[] { "a gift", "a premium 1", "a premium 2", "a premium 3", "a free 1" }.Select(name => Preferences.Current.GetInt(name)));
        Assert.Empty(kit.Errors);
    }

    [Fact]
    public void A_bank_opens_when_the_season_is_over_and_only_for_those_who_have_its_tier()
    {
        var settings = JObject.Parse(Settings(("a", 10)));
        settings["qvoPass"]!["events"]![0]!["bonusMilestone"] = JObject.Parse("{'forceCoinsBank': true, 'claimRewardCoins': 40, 'maxClaimCount': -1, 'unlockedAfter': 1}");
        using var kit = new TestKit(settings.ToString(), api =>
        {
            Prepare(api);
            api.SetRewardType("coins", new TestCoinsReward());
        });
        var pass = kit.Api.Pass();
        // 18 points are 9 beyond the last milestone, so three bonuses of 40 coins: 120. While the
        // season runs, the bank shows and pays 0.
        pass.AddDebugPoints(18);
        Assert.Equal((0, 0), (pass.GetLiveBonusAmount(), pass.ClaimBonus("a")));

        kit.Pass(TimeSpan.FromDays(11));
        // The season being over is not enough. The tier is still missing, and buying it afterwards
        // opens the bank.
        Assert.False(pass.HasClaimableBonus("a"));
        pass.GetPassById("a")!.PremiumTier!.SetAsPurchased();
        Assert.True(pass.HasClaimableBonus("a"));
        // The first claim empties the bank, so the second returns 0 and the coins stay at 120.
        Assert.Equal((120, 0), (pass.ClaimBonus("a"), pass.ClaimBonus("a")));
        Assert.Equal(120, TestCoinsReward.Pref);
    }

    [Fact]
    public void What_an_earlier_version_stored_is_taken_over_once()
    {
        using var kit = new TestKit("{}", Prepare);
        // The entries overlap on purpose: two hold points for season a, of which the 7 must win
        // over the 5, and "a free 2" is both reachable by points and listed in a snapshot. The
        // empty reward entry must be passed over without an error.
        foreach (var (key, text) in new[]
        {
            ("Pass.a", """{"points": 7, "seasonPassSeen": true}"""),
            ("a", """{"points": 5}"""),
            ("PassPremiumTier.a", """{"purchased": true}"""),
            ("PassMilestone.a.m1", """{"freeClaimed": true}"""),
            ("qvoPassBridge.pendingRolloverRewards",
                """{"SeasonId": "old", "Rewards": [{"Reward": {"type": "note", "parameters": {"a": "old free", "b": "x"}}}, {}], "BonusRewards": []}"""),
            ("qvoPassBridge.unclaimedSnapshot", """{"SeasonId": "a", "Rewards": [{"Reward": {"type": "note", "parameters": {"a": "a free 2"}}}], "BonusRewards": []}"""),
        })
            Preferences.Current.SetText(key, text);

        // The second start finds the old entries already taken over, and no counter may rise
        // again.
        for (var start = 0; start < 2; start++)
        {
            kit.Restart(Settings(("a", 10)));
            var season = kit.Api.Pass().FirstActivePass!;
            Assert.Equal((7, true, "a"), (season.TotalPoints, season.IsSeasonPassStartedSent, kit.Api.Pass().LegacySeasonId()));
            season.Milestones.TryClaimAll();
            PassUnclaimedRewardsSnapshot.ClaimPreviousSeason();
        }

        // "a free 1" stays at 0 because the stored data marks it as claimed, while its premium
        // counterpart is still open.
        Assert.Equal([0, 1, 1, 1, 1], new[] { "a free 1", "a free 2", "a premium 1", "a premium 2", "old free" }.Select(name => Preferences.Current.GetInt(name)));
        Assert.Empty(kit.Errors);
    }

    /// <param name="tell">Hears of each reward, before and after it has come.</param>
    sealed class Note(Action<string, bool>? tell = null) : IRewardAction
    {
        public string AnalyticalPropertyKey => "hc";
        public bool IsOwned() => false;
        public bool IsMultipliable() => true;
        public int GetValue(string[] arguments) => 1;

        /// <summary>
        /// Adds to the counter rather than setting it, so that a repeated grant shows. The
        /// multiplier is left out: the counter holds the number of calls, not an amount.
        /// </summary>
        public bool Grant(string[] arguments, int multiplier)
        {
            tell?.Invoke(arguments[0], false);
            Preferences.Current.SetInt(arguments[0], Preferences.Current.GetInt(arguments[0]) + 1);
            tell?.Invoke(arguments[0], true);
            return true;
        }
    }
}
