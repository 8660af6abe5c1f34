/*
 * Checks a daily streak of won levels: when it is open, when it is lost, how the winners share the
 * prize and what a restart keeps. Open builds a controller on a fixed configuration and notes its
 * analytics as short lines in _reports. ComeBack restarts the player and opens a new controller,
 * so only stored state survives. The tests move the clock through _player and then call
 * RefreshState before they read the phase. One test drives the StreakRoad view instead, and one
 * only the arithmetic of StreakReward.
 */
using Game;
using Kit;
using Services;

namespace Tests;

/// <summary>The rules of the daily streak, and what stays of them when the program ends.</summary>
public sealed class DailyStreakTests : IDisposable
{
    /// <summary>
    /// The lowest level with a streak: one below it the phase is Inactive.
    /// </summary>
    const int Level = 5;

    readonly TestPlayer _player = new();
    readonly List<string> _reports = [];
    string _reward = "coins";
    DailyLevelStreakController _streak;

    /// <summary>
    /// Field initializers run before this body, so _player exists when Open is called.
    /// </summary>
    public DailyStreakTests() => _streak = Open();

    public void Dispose() => _player.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void Who_wins_every_level_gets_a_share_once_and_plays_on_when_the_day_is_over()
    {
        _streak.RefreshState(Level - 1);
        Assert.Equal(EStreakPhase.Inactive, _streak.Phase);
        _streak.RefreshState(Level);
        // A win before OptIn does not count, as the milestone of 0 below shows.
        _streak.LevelWon();
        _streak.OptIn();
        Assert.Equal((0, 3, 100, 100), (_streak.Snapshot.PlayerMilestone, _streak.Snapshot.MilestonesTotal, _streak.Snapshot.PlayersRemaining, _streak.Snapshot.TotalPlayers));
        _streak.LevelWon();
        // At a rate of 0.5, 50 others and the player are left.
        Assert.Equal(51, _streak.Snapshot.PlayersRemaining);
        ComeBack(after: TimeSpan.FromHours(5));
        _streak.LevelWon();
        // The last win may come late.
        _player.Wait(TimeSpan.FromDays(2));
        _streak.LevelWon();
        ComeBack();
        _streak.RefreshState(Level);

        var coins = Coins;
        // At a rate of 0.1, 10 others and the player win. Each gets 1000 / 11 = 90.9, rounded up
        // to the 91 coins checked below.
        Assert.Equal(11, _streak.GetUnclaimedWinResult()!.Winners);
        Assert.True(_streak.GrantWinRewards());
        Assert.False(_streak.GrantWinRewards());
        ComeBack();
        Assert.Equal((coins + 91, false), (Coins, _streak.HasUnclaimedReward));
        _streak.RefreshState(Level);
        Assert.Equal((EStreakPhase.Available, TimeSpan.FromDays(1)), (_streak.Phase, _streak.TimeLeft));
        // The clock has moved by two days and five hours in all, so the new cycle is named after a
        // day two later than the first.
        Assert.Equal(
            [
                "daily_level_streak_start 2030_01_07", "daily_level_streak_end 2030_01_07 level_won 3", "collect hc 91 {hc:91} daily_level_streak_milstone_3",
                "daily_level_streak_start 2030_01_09",
            ],
            _reports);
    }

    [Theory]
    [InlineData("fail", 0, "level_failed")]
    [InlineData("fail late", 60, "quit")]
    [InlineData("win late", 60, "quit")]
    [InlineData("stay away", 60, "quit")]
    public void Who_is_out_is_told_so_before_the_next_streak_begins(string how, int cooldown, string cause)
    {
        _streak.RefreshState(Level);
        _streak.OptIn();
        // A failure after one hour is reported as level_failed. One second past 24 hours the
        // streak counts as quit, whether the player then wins, fails or does nothing.
        _player.Wait(how == "fail" ? TimeSpan.FromHours(1) : TimeSpan.FromHours(24) + TimeSpan.FromSeconds(1));
        if (how == "win late")
            _streak.LevelWon();
        else if (how != "stay away")
            _streak.LevelFailed();
        _streak.RefreshState(Level);
        Assert.Equal((EStreakPhase.Lost, true, false), (_streak.Phase, _streak.HasUnseenLoss, _streak.IsCoolingDown));
        Assert.Contains(cause, _reports[^1]);

        // Neither a restart nor three days clear a loss that the player has not seen.
        ComeBack(after: TimeSpan.FromDays(3));
        _streak.RefreshState(Level);
        Assert.True(_streak.HasUnseenLoss);
        // Back to the moment of the loss, so that the cooldown is checked from there and not three
        // days later.
        _player.Wait(TimeSpan.FromDays(-3));
        _streak.MarkLossSeen();
        Assert.Equal(cooldown > 0, _streak.IsCoolingDown);
        // One second before the cooldown ends the phase must still be Lost.
        _player.Wait(_streak.CooldownLeft - TimeSpan.FromSeconds(1));
        _streak.RefreshState(Level);
        Assert.Equal(EStreakPhase.Lost, _streak.Phase);
        _player.Wait(TimeSpan.FromSeconds(1));
        _streak.RefreshState(Level);
        Assert.Equal(EStreakPhase.Available, _streak.Phase);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clock_that_was_wrong_once_holds_the_streak_up_for_a_day_at_most(bool isLost)
    {
        // What begins here lies a year in the future once the clock is set back. After that, 1.1
        // days must be enough for a new streak with its full day left.
        _player.Wait(TimeSpan.FromDays(365));
        _streak.RefreshState(Level);
        if (isLost)
        {
            _streak.OptIn();
            _streak.LevelFailed();
            _streak.MarkLossSeen();
        }
        _player.Wait(TimeSpan.FromDays(-365));
        _streak.RefreshState(Level);
        _player.Wait(TimeSpan.FromDays(1.1));
        _streak.RefreshState(Level);

        Assert.Equal((EStreakPhase.Available, TimeSpan.FromDays(1)), (_streak.Phase, _streak.TimeLeft));
    }

    [Fact]
    public void Whoever_opens_the_road_again_before_it_has_told_its_news_finds_the_player_in_their_place()
    {
        var app = App.Current;
        var road = app.Content.Load<Template>(new ThemeConfig().MainPopupAddress)!.Copy().GetInChildren<StreakRoad>(includeInactive: true)!;
        road.Show(4, 7, EStreakLevelOutcome.Win);
        app.Run(2f);
        var place = road._player.AnchoredPosition;

        // This showing is cut off after 0.3 seconds by one without news. The player must still end
        // where the finished first showing left them.
        road.Show(4, 7, EStreakLevelOutcome.Win);
        app.Run(0.3f);
        road.Show(4, 7, EStreakLevelOutcome.None);
        app.Run(2f);

        Assert.InRange(Vector2.Distance(place, road._player.AnchoredPosition), 0f, 0.1f);
    }

    [Fact]
    public void A_misspelt_prize_is_replaced_by_the_one_that_the_game_came_with()
    {
        // Open writes _reward into the configuration, so it has to run again. It registers a
        // reward type for "coins" only, not for "gems".
        _reward = "gems";
        _streak = Open();
        _streak.RefreshState(Level);
        _streak.OptIn();
        for (var win = 0; win < 3; win++)
            _streak.LevelWon();

        Assert.True(_streak.GrantWinRewards());
        Assert.False(_streak.HasUnclaimedReward);
    }

    /// <summary>
    /// Only the first argument is divided, and rounded up: 7 / 3 = 2.33 gives 3. A negative amount
    /// becomes 0, and text that is no number stays as it is.
    /// </summary>
    [Theory]
    [InlineData("7", 3, "3")]
    [InlineData("1000", 1, "1000")]
    [InlineData("-5", 3, "0")]
    [InlineData("all", 3, "all")]
    public void Winners_share_what_can_be_counted(string amount, int winners, string share) =>
        Assert.Equal([share, "more"], new StreakReward { Arguments = [amount, "more"] }.ShareOf(winners).Arguments);

    void ComeBack(TimeSpan after = default)
    {
        _player.ComeBack(after);
        _streak = Open();
    }

    DailyLevelStreakController Open()
    {
        QuorvinVireo.Api.SetRewardType("coins", new PropReward(EPropType.kGold, "hc"));
        // Equal min and max rates fix the number of players who remain, which the tests rely on.
        LocalConfig.Current.Set("daily_level_streak_config", $$"""
            {
              "milestones_amount": 3, "theme": null, "final_rewards": [{"type": "{{_reward}}", "arguments": ["1000"]}],
              "milestone_reach_rates": [
                {"milestone": 1, "reach_rate": {"min": 0.5, "max": 0.5} }, {"milestone": 2}, {"milestone": 3, "reach_rate": {"max": 0.1, "min": 0.1} }
              ]
            }
            """);
        // Subscribed before Initialize, so that reports made there are noted too. Apart from
        // "collect", events without a cycle id are left out. Missing values leave blanks, which
        // TrimEnd takes off the end.
        LocalAnalytics.Current.Recorded += (name, values) =>
        {
            if (name == "collect")
                _reports.Add($"{name} {values["item_type"]} {values["hc"]} {values["offer_items"]} {values["ui_name"]}");
            else if (values.GetValueOrDefault("daily_level_streak_cycle_id") is string day)
                _reports.Add($"{name} {day["daily_level_streak_cycle_".Length..]} {values.GetValueOrDefault("triggered_by")} {values.GetValueOrDefault("milstone")}".TrimEnd());
        };
        var streak = new DailyLevelStreakController(new SystemTimeProvider(new PrefsManager()));
        streak.Initialize();
        return streak;
    }
}
