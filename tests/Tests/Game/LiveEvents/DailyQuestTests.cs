/*
 * Checks the daily quests and the weekly bar of chests that their tickets fill. Open writes both
 * configs, installs the services and brings the player to the level where the quests begin;
 * happenings are then published as events, and the tests look at tasks, coins and tickets. Days
 * end at noon, and weeks at noon on Monday, followed by a pause. Pass moves the clock and lets the
 * program notice it, while ComeBack and another Open stand for a restart that must find all in
 * saved data.
 */
using System.Globalization;
using Content;
using Game;
using Kit;
using Newtonsoft.Json.Linq;
using Runtime;
using Services;

namespace Tests;

public sealed class DailyQuestTests : IDisposable
{
    // It begins on a Monday, three hours before the day and the week end.
    readonly TestPlayer _player = new();

    public void Dispose() => _player.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    /// <summary>
    /// Each row holds a task, an event, its argument and the count expected after it. The words of
    /// a task are its type, its target and, for some, a kind. Unscrewing counts its own colour
    /// alone, an unknown booster such as broom counts nothing, and coins count by the sign of the
    /// change. Spending 500 coins counts as 9, because the count stops at the target.
    /// </summary>
    public static TheoryData<string, string, object?, int> Happenings => new()
    {
        { "unscrew 9 red", CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor1] = 4, [EScrewType.kColor6] = 1 }, 4 },
        { "unscrew 9 blue", CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor1] = 4 }, 0 },
        { "unscrew 9 Grey", CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor10] = 2 }, 2 },
        { "use_booster 9 hammer", CrossConst.USED_BOOSTER, EPropType.kAddHole, 1 },
        { "use_booster 9 brush", CrossConst.USED_BOOSTER, EPropType.kCleanScrews, 1 },
        { "use_booster 9 broom", CrossConst.USED_BOOSTER, EPropType.kAddHole, 0 },
        { "claim_coins 9", CrossConst.PROP_AMOUNT_UPDATE, (EPropType.kGold, 5), 5 },
        { "claim_coins 9", CrossConst.PROP_AMOUNT_UPDATE, (EPropType.kGold, -5), 0 },
        { "claim_coins 9", CrossConst.PROP_AMOUNT_UPDATE, (EPropType.kRefresh, 5), 0 },
        { "spend_coins 9", CrossConst.PROP_AMOUNT_UPDATE, (EPropType.kGold, -500), 9 },
        { "win_level 9", CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 2), 1 },
        { "win_level 9", CrossConst.LEVEL_RESULT, new LevelFinishContext(false, 1), 0 },
        { "win_level_first_attempt 9", CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1), 1 },
        { "win_level_first_attempt 9", CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 2), 0 },
        { "watch_ad_multiply 9", CrossConst.WATCH_MULTIPLY_AD, null, 1 },
        { "unlock_box 9", CrossConst.REFRESH_BOX_PACK, null, 1 },
    };

    [Theory]
    [MemberData(nameof(Happenings))]
    public void A_task_counts_its_own_things(string task, string happening, object? argument, int expected)
    {
        var quests = Open(Tasks(1, task));
        CrossCtxEvtManager.PubEvt(happening, argument);
        Assert.Equal(expected, quests.Handlers.Single().GetTask().Current);
        // Errors about a missing description are let through, and anything else that was logged
        // fails the test.
        Assert.DoesNotContain(_player.Errors, static error => !error.Contains("description", StringComparison.Ordinal));
    }

    [Fact]
    public void Each_day_in_the_lobby_counts_once_also_after_a_restart()
    {
        // Four hours lead from 9:00 to 13:00, past the noon on which the week ends.
        _player.Wait(TimeSpan.FromHours(4));
        // Ten days instead of one keep the same task in place, so its count can grow over several
        // days.
        var days = Tasks(1, "login 5").Replace("24", "240", StringComparison.Ordinal);
        // The starts are at 13:00, 14:00 and 5:00 the next morning. No noon lies between the last
        // two, so it is the date that makes a new day for this task.
        foreach (var (hours, expected) in new[] { (0, 1), (1, 1), (15, 2) })
        {
            _player.ComeBack(TimeSpan.FromHours(hours));
            var quests = Open(days, week: null);
            CrossCtxEvtManager.PubEvt(CrossConst.HOME_START, null);
            CrossCtxEvtManager.PubEvt(CrossConst.HOME_START, null);
            Assert.Equal(expected, quests.Handlers.Single().GetTask().Current);
            _player.Run(0.1f);
        }
    }

    /// <param name="hours">Until the player comes back, after the first start at 9:00 on a Tuesday.</param>
    [Theory]
    [InlineData(2, "win_level 1, unlock_box 1", true)]
    [InlineData(3, "win_level 2, unlock_box 2", false)]
    [InlineData(30, "win_level 1, unlock_box 1", false)]
    [InlineData(24 * 9, "win_level 2, unlock_box 2", false)]
    public void A_set_stays_until_noon_and_sets_that_were_missed_are_left_out(int hours, string expected, bool isSame)
    {
        _player.Wait(TimeSpan.FromDays(1));
        // The fifth task fills no set.
        var tasks = Tasks(2, "win_level 1", "unlock_box 1", "win_level 2", "unlock_box 2", "win_level 3");
        Open(tasks);
        CrossCtxEvtManager.PubEvt(CrossConst.REFRESH_BOX_PACK, null);
        _player.Run(0.1f);
        _player.ComeBack(TimeSpan.FromHours(hours));
        var quests = Open(tasks);
        Assert.Equal(expected, string.Join(", ", quests.Handlers.Select(static handler => $"{handler.GetTask().Type} {handler.GetTask().Target}")));
        // The box opened before the restart finished one task. Its reward waits there as long as
        // the set is the same.
        Assert.Equal(isSame, quests.HasRewards);
        Assert.InRange(quests.DailyTimeLeft, TimeSpan.FromMinutes(1), TimeSpan.FromDays(1));
        // Whatever the hour of the return, the time left leads to the next noon.
        Assert.Equal(12, (App.Current.Clock.UtcNow + quests.DailyTimeLeft).Hour);
    }

    /// <param name="day">On which the task is done, from Monday on: the week ends on that noon.</param>
    /// <param name="tickets">Of the week in which the player comes back.</param>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(0, true, 0)]
    [InlineData(1, false, 12)]
    [InlineData(1, true, 12)]
    public void What_a_finished_task_brings_is_given_at_noon_though_nobody_came_for_it(int day, bool restarts, int tickets)
    {
        _player.Wait(TimeSpan.FromDays(day));
        var tasks = Tasks(1, "win_level 1", "win_level 2");
        var quests = Open(tasks);
        var coins = Coins;
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1));
        _player.Run(0.1f);
        Pass(TimeSpan.FromHours(3));
        if (restarts)
        {
            _player.ComeBack(TimeSpan.FromHours(3));
            quests = Open(tasks);
        }
        Assert.Equal((coins + 10, tickets, false), (Coins, quests.AccumulatedDailyTickets, quests.HasRewards));
        // In either week 12 tickets have passed the 5 of the small chest, so it is there to be
        // handed out even when the bar has been emptied.
        Assert.Equal("small", quests.WeeklyBar!.HandOutChest()!.Flags[0]);
        if (!restarts)
            Assert.Equal([new("coins", 10), new("daily_ticket", 12)], LateRewards.Pop());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_plays_while_a_week_ends_has_new_tasks_after_a_pause(bool restarts)
    {
        var tasks = Tasks(1, "win_level 3", "unlock_box 3");
        var quests = Open(tasks);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1));
        Pass(TimeSpan.FromHours(3));
        // Right after noon on Monday there are no tasks at all, and a restart five minutes later
        // must not cut the pause short.
        Assert.True(quests is { IsInCooldown: true, Handlers.Count: 0 });
        if (restarts)
        {
            _player.ComeBack(TimeSpan.FromMinutes(5));
            quests = Open(tasks);
            Assert.True(quests is { IsInCooldown: true, Handlers.Count: 0 });
        }
        // An hour and a minute is enough for the pause to end. The second set then stands and
        // counts at once.
        Pass(TimeSpan.FromMinutes(61));
        CrossCtxEvtManager.PubEvt(CrossConst.REFRESH_BOX_PACK, null);
        Assert.Equal(("unlock_box", 1), (quests.Handlers.Single().GetTask().Type, quests.Handlers.Single().GetTask().Current));
    }

    [Fact]
    public void A_new_week_has_all_its_chests_and_players_are_reminded_of_those_they_lack()
    {
        NotifyMgr.Instance.Begin();
        var quests = Open(Tasks(1, "win_level 1"));
        _player.Run(0.1f);
        // The reminder comes two hours before the week ends at noon.
        Assert.Equal(["1-7 10:00"], Reminded());
        // Twenty tickets reach the last chest, so nothing is lacking and the reminder has to go.
        EarnedRewards.TryGive("test", [new(DailyQuestWeeklyBar.DAILY_TICKET_KEY, 20)]);
        _player.Run(0.1f);
        Assert.Empty(Reminded());
        Pass(TimeSpan.FromHours(3));
        // The week that has just begun ends on the 14th and starts with an empty bar, so the
        // reminder is back.
        Assert.Equal(["1-14 10:00"], Reminded());
        Assert.Equal(0, quests.AccumulatedDailyTickets);
        Assert.All(Enumerable.Range(0, 3), index => Assert.Equal(ERewardState.NotClaimable, quests.WeeklyBar!.GetWeeklyRewardState(index)));
        // Those of the last week still wait for their window.
        Assert.Equal("small", quests.WeeklyBar!.HandOutChest()!.Flags[0]);

        // They come on a whole second.
        static IEnumerable<string> Reminded() => Reminders.Current.Scheduled
            .Where(static reminder => reminder.Title == "Weekly quests ending soon!")
            .Select(static reminder => reminder.Due.AddSeconds(1).ToString("M-d H:mm", CultureInfo.InvariantCulture));
    }

    [Fact]
    public void A_clock_that_was_wrong_once_holds_nothing_up()
    {
        // 364 days are 52 whole weeks, so the wrong clock also shows a Monday at 9:00 and the noon
        // passed there ends a week.
        var year = TimeSpan.FromDays(364);
        _player.Wait(year);
        var tasks = Tasks(1, "win_level 3");
        Open(tasks);
        Pass(TimeSpan.FromHours(3));
        // Back in the right year, the saved times lie far in the future. If they were kept, the
        // pause would not end and the time left would exceed a day or a week.
        _player.ComeBack(-year);
        var quests = Open(tasks);
        Pass(TimeSpan.FromMinutes(61));
        Assert.Single(quests.Handlers);
        Assert.InRange(quests.DailyTimeLeft, TimeSpan.Zero, TimeSpan.FromDays(1));
        Assert.InRange(quests.WeeklyBar!.WeeklyBarTimeLeft, TimeSpan.Zero, TimeSpan.FromDays(7));
    }

    [Fact]
    public void Chests_that_tickets_have_reached_wait_for_their_window_and_are_given_once()
    {
        var tasks = Tasks(1, "win_level 1");
        var quests = Open(tasks);
        var coins = Coins;
        var task = quests.Handlers.Single().GetTask();
        // The task isn't done yet, so there is nothing to claim.
        Assert.Empty(quests.ClaimTaskReward(task));
        // A listener that throws must not keep the task from being counted and claimed.
        quests.DailyTaskStateUpdated += static () => throw new InvalidOperationException("broken window");
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1));
        Assert.Equal(["coins", "daily_ticket"], quests.ClaimTaskReward(task).Select(static reward => reward.Key));
        Assert.Empty(quests.ClaimTaskReward(task));
        Assert.Equal((coins + 10, 12), (Coins, quests.AccumulatedDailyTickets));

        // The program ends while the tickets are on their way.
        _player.ComeBack();
        quests = Open(tasks);
        var bar = quests.WeeklyBar!;
        Assert.Equal((EDailyTaskState.Claimed, 12), (quests.Handlers.Single().GetTask().State, quests.AccumulatedDailyTickets));
        // Twelve tickets reach the chests at 5 and 10, not the one at 20. Those two already read
        // as claimed although they have not been handed out.
        Assert.Equal([ERewardState.Claimed, ERewardState.Claimed, ERewardState.NotClaimable], Enumerable.Range(0, 3).Select(bar.GetWeeklyRewardState));
        // Chests come one at a time, from the smallest on, and null says that none is waiting.
        Assert.Equal(["small", "middle", null], new[] { bar.HandOutChest(), bar.HandOutChest(), bar.HandOutChest() }.Select(static chest => chest?.Flags[0]));
        Assert.Equal(coins + 10 + 100 + 200, Coins);
    }

    [Fact]
    public void A_claim_that_is_taken_back_with_others_can_be_made_again()
    {
        var quests = Open(Tasks(1, "win_level 1"));
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1));
        var coins = Coins;
        // The claim is part of a larger write that fails, and all of it is undone. The same
        // manager is asked afterwards, so what it holds in memory must go back as well.
        Assert.Throws<InvalidOperationException>(() => Preferences.Current.Together(() =>
        {
            Assert.Equal(2, quests.ClaimTaskReward(quests.Handlers.Single().GetTask()).Count);
            throw new InvalidOperationException();
        }));
        Assert.Equal((coins, 0, true, false), (Coins, quests.AccumulatedDailyTickets, quests.HasRewards, quests.WeeklyBar!.HasChest));

        Assert.Equal(2, quests.ClaimTaskReward(quests.Handlers.Single().GetTask()).Count);
        // Claiming again brings the full reward, once.
        Assert.Equal((coins + 10, 12, true), (Coins, quests.AccumulatedDailyTickets, quests.WeeklyBar.HasChest));
    }

    [Fact]
    public void Only_rewards_that_the_game_can_give_are_claimed()
    {
        // Without a bar, tickets are no rewards.
        var task = Open(Tasks(1, "win_level 1"), week: null).Handlers.Single().GetTask();
        Assert.Equal("coins", Assert.Single(task.Rewards).Key);

        _player.ComeBack(TimeSpan.FromDays(1));
        var quests = Open(Tasks(1, "win_level 1").Replace("\"coins\"", "\"gems\"", StringComparison.Ordinal));
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1));
        task = quests.Handlers.Single().GetTask();
        quests.ClaimTaskReward(task);
        // Nothing can give "gems", so the claim goes through with the tickets alone.
        Assert.Equal((EDailyTaskState.Claimed, 12), (task.State, quests.AccumulatedDailyTickets));
    }

    [Fact]
    public void The_studio_hears_of_the_way_from_a_new_day_to_a_chest()
    {
        var heard = new List<string>();
        // Writes each report as its name followed by the values of these keys, in this order. A
        // key that the report lacks becomes an empty text and is left out. The listener must be
        // there before Open, which already causes the first two reports.
        LocalAnalytics.Current.Recorded += (name, values) => heard.Add(string.Join(' ', new[]
        {
            "daily_quests_cycle_start_date", "daily_quests_cycle_milestones_completed", "daily_quests_cycle_days_passed", "task_reward", "tasks_rewards_claimed", "daily_quests_cycle_milestones_targets",
        }.Select(key => Convert.ToString(values.GetValueOrDefault(key), CultureInfo.InvariantCulture)).Where(static value => value != "").Prepend(name)));
        var quests = Open(Tasks(1, "win_level 1"));
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(true, 1));
        quests.ClaimTaskReward(quests.Handlers.Single().GetTask());
        const string targets = """{"daily_quests_cycle_milestones_targets":{"milestone_00":5,"milestone_01":10,"milestone_02":20}}""";
        const string task = """{"win_level":{"coins":10,"daily_ticket":12}}""";
        // The week began at noon on 31 December, so on 7 January at 9:00 six whole days have
        // passed. The 12 tickets reach the targets 5 and 10, and both chests are reported before
        // the claim that brought them, which therefore already tells of 2.
        Assert.Equal(
            [
                $"daily_quests_cycle_started 2029_12_31 {targets}",
                "daily_quests_new_daily_tasks 2029_12_31 0 6",
                $"daily_quests_task_completed 2029_12_31 0 6 {task} 0",
                $"daily_quests_milestone_completed 2029_12_31 1 {targets}",
                $"daily_quests_milestone_completed 2029_12_31 2 {targets}",
                $"daily_quests_task_rewards_claimed 2029_12_31 2 6 {task} 1",
            ],
            heard.Where(static report => report.StartsWith("daily_quests", StringComparison.Ordinal)));
    }

    [Fact]
    public void What_ships_has_words_and_pictures_for_every_task_and_gives_what_it_promises()
    {
        // A fresh config holds what ships, in place of the tasks the other tests write.
        App.Current.SetState(new LocalConfig());
        KitRewards.Register(QuorvinVireo.Api);
        var settings = new DailyQuestConfigResolver();
        settings.Resolve();
        var factory = new TaskHandlerFactory(QuestTasks.Descriptions(), new SystemTimeProvider(new PrefsManager()));
        var tasks = settings.DailyQuestConfig!.Tasks;
        Assert.NotEmpty(tasks);
        Assert.All(tasks.Select(factory.CreateTask), task =>
        {
            using var handler = factory.Create(() => task);
            Assert.True(handler != null && task.Target > 0 && task.FindIn(QuestTasks.Pictures()) != null);
        });
        // Tickets are left out, since they fill the weekly bar. For every other key in the tasks
        // and chests there must be an action that gives it.
        Assert.All(
            tasks.SelectMany(static task => task.TaskRewards).Concat(settings.WeeklyBarConfig!.Milestones.SelectMany(static chest => chest.Rewards)).Where(static reward => reward.Key != "daily_ticket"),
            static reward => Assert.True(QuorvinVireo.Api.TryGetRewardAction(reward.Key, out _)));
        // This includes errors about descriptions, which the tests with made-up tasks let pass.
        Assert.Empty(_player.Errors);
    }

    DailyQuestManager Open(string tasks, string? week = """
        {"milestone": [
            {"tickets_required": 5, "chest_address": "small", "rewards": [{"reward_key": "coins", "reward_amount": 100}]},
            {"tickets_required": 10, "chest_address": "middle", "rewards": [{"reward_key": "coins", "reward_amount": 200}]},
            {"tickets_required": 20, "chest_address": "large", "rewards": [{"reward_key": "coins", "reward_amount": 300}]}]}
        """)
    {
        // The config has to be in place before the services are installed. Without a week the bar
        // is switched off and its config is empty.
        LocalConfig.Current.Set("DailyQuests_FF", "true");
        LocalConfig.Current.Set("DailyQuests_Config", tasks);
        LocalConfig.Current.Set("WeeklyQuests_FF", week == null ? "false" : "true");
        LocalConfig.Current.Set("WeeklyQuests_Config", week ?? "");
        KitRewards.Register(QuorvinVireo.Api);
        new SceneObject("services").Add<ProjectInstaller>();
        new SceneObject("badges").Add<ClientInstaller>();
        new SceneObject("features").Add<EngagementFeaturesInstaller>();
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<DailyQuestManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var quests));
        // At level 4 Init must leave the quests asleep. They wake when level 5 is reached and the
        // event tells of it, so each test begins on the path of a player who has just unlocked
        // them.
        GameData.Instance.SetCurId(4, saveToCloud: false);
        quests.Init();
        Assert.False(quests.IsInited);
        GameData.Instance.SetCurId(5, saveToCloud: false);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_ID_INCREASE, null);
        return quests;
    }

    /// <summary>
    /// Builds the config from short texts: the first word is the type, and the rest become its
    /// properties, with the target first. Every task brings 10 coins and 12 tickets, enough for the
    /// first two chests.
    /// </summary>
    static string Tasks(int quantity, params string[] tasks) => new JObject
    {
        ["refresh_interval_hours"] = 24,
        ["tasks_quantity"] = quantity,
        ["task_config"] = new JArray(tasks.Select(static task => new JObject
        {
            ["task_type"] = task.Split(' ')[0],
            ["task_properties"] = new JArray(task.Split(' ').Skip(1)),
            ["task_rewards"] = new JArray(Reward("coins", 10), Reward("daily_ticket", 12)),
        })),
    }.ToString();

    static JObject Reward(string key, int amount) => new() { ["reward_key"] = key, ["reward_amount"] = amount };

    /// <summary>
    /// Moving the clock alone is not enough: the program has to run for a moment to see that a noon
    /// or a pause is over.
    /// </summary>
    void Pass(TimeSpan time)
    {
        _player.Wait(time);
        _player.Run(2f);
    }
}
