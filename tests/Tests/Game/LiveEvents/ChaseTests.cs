/*
 * Checks the pinata event, in which things collected in levels add up to milestones with rewards,
 * cycle after cycle. Most tests put the event below into the config, start a fresh ChaseManager
 * through Open, and join the event through Join, which also sets the player's level. Progress has
 * to survive in saved data, since each ComeBack is followed by a new manager. The later tests use
 * a whole running game to follow the things from the board into the event's count.
 */
using Bench;
using Game;
using Services;

namespace Tests;

public sealed class ChaseTests : IDisposable
{
    const string ConfigKey = "pinataEventConfig";

    /// <summary>Two cycles, of 20 and of 9. The numbers say the order, not the places.</summary>
    const string Event = """
        {
          "eventConfig": {
            "isEnabled": true, "levelUnlock": 7, "theme": "pinata-candy", "currency_per_level": 3, "currency_receive": "main",
            "start_date": "2030-01-05T00:00:00Z", "end_date": "2030-01-08T00:00:00Z", "resetBetweenCycles": false,
            "cycles": [
              {"cycleNumber": 2, "milestones": [{"milestoneNumber": 1, "eventCurrencyNeeded": 9, "rewards": [{"type": "Hole", "amount": 1}]}]},
              {"cycleNumber": 3, "milestones": []},
              {"cycleNumber": 1, "milestones": [
                {"milestoneNumber": 3, "eventCurrencyNeeded": 10, "rewards": [{"type": "Gold", "amount": 50}, {"type": "RVTicket", "amount": 1}, {"type": "Hole", "amount": 2}, {"type": "coins", "amount": 25}]},
                {"milestoneNumber": 1, "eventCurrencyNeeded": 5, "rewards": []},
                {"milestoneNumber": 2, "eventCurrencyNeeded": 5, "rewards": []}
              ]}
            ]
          }
        }
        """;

    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    /// <summary>
    /// Tenths are cut off, not rounded: 1439 minutes are 23.98 hours and read 23.9h, and 2000
    /// minutes are 1.38 days and read 1.3d. A zero after the point is dropped, as in 2h.
    /// </summary>
    [Theory]
    [InlineData(89, "89m")]
    [InlineData(90, "1.5h")]
    [InlineData(120, "2h")]
    [InlineData(1439, "23.9h")]
    [InlineData(2000, "1.3d")]
    public void Long_times_are_told_in_whole_tenths(int minutes, string expected) => Assert.Equal(expected, ChaseMultiItem.Describe(minutes));

    [Fact]
    public void Pinatas_break_in_their_order_and_what_is_left_over_counts_in_the_next_cycle()
    {
        var chase = Join();
        // Each pinata's total includes those before it. Sorted by number the first cycle needs 5,
        // 5 and 10, which add up to 5, 10 and 20, though the config lists the last one first.
        Assert.Equal([5, 10, 20], chase.GetActiveCycleConfig()!.milestones.Select(pinata => pinata.TotalCurrencyNeededForReward));
        // Both "Gold" and "coins" count as coins here: 50 + 25.
        Assert.Equal(75, chase.GetActiveCycleConfig()!.TotalHCRewards);
        chase.AddChaseBooster(12);
        // Twelve reach the totals 5 and 10, but not 20.
        Assert.Equal([1, 2], chase.GetRewardableMilestones().Select(pinata => pinata.milestone.milestoneNumber));
        // The first pinata is reported twice, and the second report must change nothing.
        foreach (var number in new[] { 1, 1, 2 })
            chase.OnMilestoneRewarded(number, report: false);
        chase.FindNextMilestoneNeedCurrency(out var next, out var need);
        // The next pinata is given by its place counted from zero, so 2 means the one numbered 3,
        // with its total of 20.
        Assert.Equal((2, 20), (next, need));

        _player.ComeBack();
        chase = Open();
        Assert.Equal((12, false), (chase.GetChaseBooster(), chase.HasMilestoneRewardable()));
        chase.AddChaseBooster(14);
        // With 12 + 14 = 26 the third pinata is reached. Its "RVTicket" is left out, and the two
        // rewards of coins stay apart in the order of the config.
        Assert.Equal([new(ERewardType.kGold, 50), new(ERewardType.kPropAddHole, 2), new(ERewardType.kGold, 25)], chase.GetRewardableMilestones().Single().rewards);
        chase.OnMilestoneRewarded(3, report: true);
        // The first cycle takes 20 of the 26, and 6 go on into the second. That one needs 9, so
        // levels still hold three things each.
        Assert.Equal((2, 6, 3), (chase.GetActiveCycleConfig()!.cycleNumber, chase.GetChaseBooster(), chase.GetActiveLevelCollectableCount(ELevelMode.kNormal, 9)));

        // The last cycle needs no more than it holds, and ends the event.
        chase.AddChaseBooster(3);
        chase.TryCloseChase();
        // At 6 + 3 = 9 there is nothing left to collect, but the event can't close while a reward
        // is still to be taken.
        Assert.Equal((true, 0), (chase.IsChaseEanbled(), chase.GetActiveLevelCollectableCount(ELevelMode.kNormal, 9)));
        chase.OnMilestoneRewarded(1, report: true);
        chase.TryCloseChase();
        // The cycle numbered 3 has no milestones, so nothing follows the second one and the event
        // closes.
        Assert.Equal((false, 9), (chase.IsChaseEanbled(), chase.GetChaseBooster()));
        Assert.Empty(_player.Errors);
    }

    [Fact]
    public void Cycles_without_numbers_follow_as_they_are_written_and_rewards_without_names_are_no_coins()
    {
        // Renaming the keys takes away the numbers of the cycles and the types of the rewards. The
        // cycle written first, which needs 9, then comes first.
        var chase = Join(Event.Replace("\"cycleNumber\"", "\"name\"", StringComparison.Ordinal).Replace("\"type\"", "\"name\"", StringComparison.Ordinal));
        Assert.Equal((9, 0), (chase.GetActiveCycleConfig()!.TotalCurrencyNeededForComplete, chase.GetActiveCycleConfig()!.TotalHCRewards));
        chase.AddChaseBooster(9);
        chase.OnMilestoneRewarded(1, report: true);
        // The empty cycle written in between is passed over, and the one that needs 20 follows.
        Assert.Equal(20, chase.GetActiveCycleConfig()!.TotalCurrencyNeededForComplete);
    }

    /// <summary>
    /// The event names the mode whose levels count: "main" for normal ones, "challenge" for the
    /// others, "all" for both, and an empty text for none. The first normal level holds nothing
    /// even with "all", while the first challenge level does count.
    /// </summary>
    [Theory]
    [InlineData("main", ELevelMode.kNormal, 1, false)]
    [InlineData("main", ELevelMode.kNormal, 2, true)]
    [InlineData("main", ELevelMode.kChallenge, 5, false)]
    [InlineData("challenge", ELevelMode.kNormal, 5, false)]
    [InlineData("challenge", ELevelMode.kChallenge, 1, true)]
    [InlineData("all", ELevelMode.kNormal, 1, false)]
    [InlineData("all", ELevelMode.kChallenge, 5, true)]
    [InlineData("", ELevelMode.kNormal, 5, false)]
    public void Only_some_levels_hold_things_to_collect(string receive, ELevelMode mode, int level, bool isCounting)
    {
        var chase = Join(Event.Replace("\"main\"", $"\"{receive}\"", StringComparison.Ordinal));
        Assert.Equal(isCounting ? 3 : 0, chase.GetActiveLevelCollectableCount(mode, level));
    }

    [Fact]
    public void What_was_earned_in_time_can_be_taken_later_and_a_new_event_waits_for_the_next_start()
    {
        // Five are just enough for the first pinata, so a reward is due when the event's days are
        // over.
        Join().AddChaseBooster(5);
        var next = Event.Replace("2030-01-05", "2030-01-09", StringComparison.Ordinal).Replace("2030-01-08", "2030-01-20", StringComparison.Ordinal);
        _player.ComeBack(TimeSpan.FromDays(10));
        var chase = Open(next);
        chase.TryCloseChase();
        // Ten days later the next event already runs, but the old one stays active with its count
        // until its reward is taken. CheckDeadline is false by then.
        Assert.Equal((true, 5, false), (chase.IsChaseEanbled(), chase.GetChaseBooster(), chase.CheckDeadline(out _, out _, out _, out _)));
        chase.OnMilestoneRewarded(1, report: true);
        chase.TryCloseChase();
        Assert.False(chase.IsChaseEanbled());

        _player.ComeBack();
        chase = Open(next);
        // Beginning alone does not join the new event, so there is no active one until
        // TryPopupChase is called in Join.
        Assert.Null(chase.GetActiveEventId());
        chase = Join(next);
        Assert.Equal(("2030_01_09_pinata_pinata_candy", 0), (chase.GetActiveEventId(), chase.GetChaseBooster()));
    }

    /// <summary>
    /// The clock starts on 7 January 2030, within the event's days. Three days earlier is before
    /// its start, eight days later is after its end, and level 6 is one short of the unlock level
    /// 7. An empty text, a date that can't be read and JSON that breaks off must each leave the
    /// event off without an exception.
    /// </summary>
    [Theory]
    [InlineData(0, 7, Event, true)]
    [InlineData(0, 6, Event, false)]
    [InlineData(-3, 7, Event, false)]
    [InlineData(8, 7, Event, false)]
    [InlineData(0, 7, "", false)]
    [InlineData(0, 7, """{"eventConfig": {"isEnabled": true, "end_date": "soon"}}""", false)]
    [InlineData(0, 7, """{"eventConfig": {"cycles": 5""", false)]
    public void The_event_begins_on_its_days_for_those_who_have_come_far_enough(int days, int level, string config, bool begins)
    {
        _player.Wait(TimeSpan.FromDays(days));
        Assert.Equal(begins, Join(config, level).IsChaseEanbled());
    }

    [Fact]
    public void Its_window_leads_into_the_level_that_stands_in_the_lobby()
    {
        using var game = new RunningGame();
        game.GoTo(3);
        game.Levels.Over(true);
        game.AwaitLobby();
        var scene = game.App.Scenes.Active;

        RunningGame.Find<ChaseManager>().GotoLevel();
        game.App.Run(2f);

        Assert.True(game.Context is { IsEntered: true, IsStarted: true });
        // The level starts in the scene that is already active, without another one being loaded.
        Assert.Same(scene, game.App.Scenes.Active);
    }

    [Fact]
    public void A_level_keeps_what_it_holds_until_it_is_won()
    {
        // Kill returns another game, so the variable is assigned again below. That rules out a
        // using declaration, and the finally block disposes whichever game is the latest.
        var game = new RunningGame();
        try
        {
            GameData.Instance.SetCurId(12, saveToCloud: false);
            // The event goes into the config file as well as into the current config, and the game
            // that follows Kill still has to know it.
            File.WriteAllText(LocalConfig.OwnFile, $$"""{"{{ConfigKey}}": {{Event}}}""");
            LocalConfig.Current.Set(ConfigKey, Event);
            var chase = RunningGame.Find<ChaseManager>();
            chase.SetEventConfig(ChaseManager.EChaseTheme.kRemote, isGmTest: false);
            chase.TryPopupChase();
            RunningGame.Find<IPopupSystem>().CloseAllPopups();
            game.GoTo(12);
            Assert.All(Things(), static thing => Assert.Equal(thing.Transform.Parent!.Object.Layer, thing.Object.Layer));
            var player = new BoardPlayer(game.App, game.Context);
            game.Await(() =>
            {
                player.Move();
                return chase.GetCollectBooster() > 0;
            });
            // One move may pick up more than one thing, so the checks below reckon with this
            // number instead of one.
            var collected = chase.GetCollectBooster();
            Assert.Equal((3, 3 - collected), (game.Context.CurChaseCollectTarget, Things().Length));
            game.App.Run(2f);
            Assert.Equal($"{collected}/3", game.App.Scenes.FindAll<ResourceCollectedView>().Single(static view => view._amount!.Value.EndsWith("/3", StringComparison.Ordinal))._amount!.Value);

            game = game.Kill(seed: 2);
            chase = RunningGame.Find<ChaseManager>();
            Assert.Equal((collected, 3, 3 - collected), (chase.GetCollectBooster(), game.Context.CurChaseCollectTarget, Things().Length));
            game.Levels.Over(false);
            // A lost level keeps what was collected as long as the player may continue. Nothing is
            // added to the event's count yet.
            Assert.Equal((collected, 0), (chase.GetCollectBooster(), chase.GetChaseBooster()));
            game.Levels.Continue();
            game.Levels.Over(true);
            // The win moves the things from the level's count to the event's, and leaves the first
            // at zero.
            Assert.Equal((0, collected), (chase.GetCollectBooster(), chase.GetChaseBooster()));

            // What was picked up in a level that is lost lies there again.
            game.AwaitBoard();
            chase.SetCollectBooster(2);
            game.Levels.Over(false);
            game.AwaitBoard();
            Assert.Equal((0, 3, collected), (chase.GetCollectBooster(), Things().Length, chase.GetChaseBooster()));
            Assert.Empty(game.Faults);
        }
        finally
        {
            game.Dispose();
        }

        // Counts just the things that hang on a screw. It reads the variable game at each call, so
        // after Kill it looks at the new game.
        ChaseThemeItem[] Things() => [.. game.App.Scenes.FindAll<ChaseThemeItem>().Where(static thing => thing.Object.GetInParents<ScrewObject>() != null)];
    }

    // In the main level two things are picked up, and in the other one a single one.
    [Theory]
    [InlineData("all", 2, 1)]
    [InlineData("main", 2, 0)]
    [InlineData("challenge", 0, 1)]
    public void Each_level_that_was_left_in_its_midst_brings_what_was_picked_up_in_it(string receive, int main, int challenge)
    {
        using var game = new RunningGame();
        GameData.Instance.SetCurId(12, saveToCloud: false);
        LocalConfig.Current.Set(ConfigKey, Event.Replace("\"main\"", $"\"{receive}\"", StringComparison.Ordinal));
        var chase = RunningGame.Find<ChaseManager>();
        chase.SetEventConfig(ChaseManager.EChaseTheme.kRemote, isGmTest: false);
        chase.TryPopupChase();
        RunningGame.Find<IPopupSystem>().CloseAllPopups();
        var told = new List<object?>();
        // The list must end up with one entry for each win. Leaving a level halfway may not report
        // gameplay_end, or there would be more.
        LocalAnalytics.Current.Recorded += (name, values) =>
        {
            if (name == "gameplay_end")
                told.Add(values["pinata_collectibles_collected"]);
        };

        // Both levels are left before either is won. Each entry clears the other's board, so the
        // counts 2 and 1 must be kept per mode and come back with their own level.
        PickUp(ELevelMode.kNormal, 12, count: 2);
        PickUp(ELevelMode.kChallenge, 1, count: 1);
        Win(ELevelMode.kNormal, 12);
        Win(ELevelMode.kChallenge, 1);

        Assert.Equal([main, challenge], told);
        Assert.Equal(main + challenge, chase.GetChaseBooster());

        void PickUp(ELevelMode mode, int level, int count)
        {
            Enter(mode, level);
            // A level that does not count for the event gets nothing, which is why "main" expects
            // 2 and 0.
            if (chase.IsChaseLevel(mode, level))
                chase.SetCollectBooster(count);
            RecordPlayDataMgr.Instance.IsRecordData = true;
        }

        void Win(ELevelMode mode, int level)
        {
            Enter(mode, level);
            game.Levels.Over(true);
        }

        void Enter(ELevelMode mode, int level)
        {
            game.AwaitBoard();
            GameData.Instance.SetFlowParams(level, mode, VsqSource.main_level, triggeredBy: null);
            game.Levels.Clear();
            game.Levels.Prepare();
            game.AwaitBoard();
        }
    }

    /// <summary>As the game ships. Nobody breaks a pinata, so that each run goes on to its end.</summary>
    [Fact]
    public void Who_plays_each_day_meets_a_run_each_week_in_one_theme_and_the_other()
    {
        _ = EventCalendar.Current.SeasonStart;
        // The query is lazy: the fifteen days pass while Assert.Equal walks through it. The check
        // for errors has to come after that, and walking it a second time would play further days.
        var themes = Enumerable.Range(0, 15).Select(_ =>
        {
            TestPlayer.Data.SetCurId(12, saveToCloud: false);
            // A fresh config without the event of this class leaves what ships in force, and
            // Open(config: null) puts nothing over it.
            App.Current.SetState(new LocalConfig());
            var chase = Open(config: null);
            chase.TryPopupChase();
            var theme = chase.IsChaseEanbled() ? chase.GetActiveEventConfig()!.theme : "";
            _player.ComeBack(TimeSpan.FromDays(1));
            return theme;
        });
        // The first day is a Monday. Each run lasts from Tuesday to Sunday, six days, and the
        // Mondays between are free.
        Assert.Equal(["", .. Enumerable.Repeat("pinata-candy", 6), "", .. Enumerable.Repeat("pinata-flower", 6), ""], themes);
        Assert.Empty(_player.Errors);
    }

    /// <summary>
    /// Joins the way a player does: the level is set before the manager begins, and TryPopupChase
    /// then enters the event if days, level and config allow it.
    /// </summary>
    static ChaseManager Join(string config = Event, int level = 8)
    {
        TestPlayer.Data.SetCurId(level, saveToCloud: false);
        var chase = Open(config);
        chase.TryPopupChase();
        return chase;
    }

    /// <summary>
    /// Stands for a start of the program. The config must be set before Begin; null leaves it as it
    /// is.
    /// </summary>
    static ChaseManager Open(string? config = Event)
    {
        if (config != null)
            LocalConfig.Current.Set(ConfigKey, config);
        var chase = new ChaseManager(new NotificationRegistry(), new SystemTimeProvider(new PrefsManager()), new BadgesController(), new GameplayContext());
        chase.Begin();
        return chase;
    }
}
