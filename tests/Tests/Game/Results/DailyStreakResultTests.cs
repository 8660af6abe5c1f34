using Bench;
using Game;

namespace Tests;

/// <summary>How the ends of levels show in the daily streak, in the running game.</summary>
public sealed class DailyStreakResultTests : IDisposable
{
    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void Wins_lead_up_to_the_treasure_and_then_to_their_own_result()
    {
        Join(milestone: 5, hoursLeft: 5);
        _game.GoTo(5);
        _game.Levels.Over(true);
        Assert.Equal("6/7", Await<DailyLevelStreakMainPopup>()._milestones.Value);
        Await<WinLevelPopup>();

        _game.GoTo(5);
        _game.Levels.Over(true);
        var main = Await<DailyLevelStreakMainPopup>();
        Assert.False(main._closeButton!.Object.IsActive);
        var coins = Coins;
        Await<DailyLevelStreakWinPopup>()._claimButton.Click();
        Await<WinLevelPopup>();
        Assert.Equal(coins + 250, Coins);
        Await(() => !main.Object.IsActive);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_treasure_that_can_not_be_given_keeps_nobody_from_their_result()
    {
        Join(milestone: 6, hoursLeft: 5, reward: "gems");
        _game.GoTo(5);
        _game.Levels.Over(true);
        Await<DailyLevelStreakMainPopup>();

        Await<WinLevelPopup>();
        Await(() => _game.App.Scenes.FindAll<DailyLevelStreakMainPopup>().Count == 0);
    }

    [Fact]
    public void A_lost_level_ends_the_streak_before_the_player_may_try_again()
    {
        Join(milestone: 2, hoursLeft: 5);
        _game.GoTo(5);
        _game.Levels.Over(false);
        Await<LevelRevivePopup>()._closeButton!.Click();
        var lose = Await<LevelLosePopup>();
        Assert.True(lose._dailyLevelStreakParent.IsActive);
        lose._closeButton!.Click();
        var main = Await<DailyLevelStreakMainPopup>();
        _game.App.Run(6f);
        Assert.Empty(_game.App.Scenes.FindAll<LevelRetryPopup>());

        main._closeButton!.Click();
        Await<LevelRetryPopup>();
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Who_comes_back_too_late_hears_of_it_in_the_lobby_and_may_join_the_next_streak()
    {
        Join(milestone: 2, hoursLeft: -30, isInLobby: true);
        Await<DailyLevelStreakMainPopup>()._closeButton!.Click();
        var badges = RunningGame.Find<BadgesController>();
        Await(() => badges.GetBadgeData("DailyLevelStreak/badge")?.GetComponentModelByType<BadgeNotificationComponentModel>() is { Show: true });

        badges.GetBadgeData("DailyLevelStreak/badge")!.Clicked!();
        Await<DailyLevelStreakOptInPopup>()._startButton.Click();
        Await<DailyLevelStreakPresentationPopup>()._closeButton!.Click();
        Assert.Equal("0/7", Await<DailyLevelStreakMainPopup>()._milestones.Value);
        Assert.Empty(_game.Faults);
    }

    /// <summary>The player has joined on an earlier day, as the record of that day says.</summary>
    void Join(int milestone, int hoursLeft, string reward = "coins", bool isInLobby = false)
    {
        GameData.Instance.SetCurId(5, saveToCloud: false);
        var now = _game.App.Clock.UtcNow;
        Preferences.Current.SetText("daily_level_streak_state", $$"""
            {
              "Phase": 2, "StartUnix": {{now.AddHours(hoursLeft - 24).ToUnixTimeSeconds()}}, "EndUnix": {{now.AddHours(hoursLeft).ToUnixTimeSeconds()}},
              "NextEventEarliestUnix": 0, "PlayerMilestone": {{milestone}}, "OptedIn": true, "IsLossNotificationPending": false, "LostFromTimeout": false,
              "RewardClaimed": false, "CompetitorsAtMilestone": [95, 80, 60, 42, 28, 16, 3],
              "EventConfig": {"final_rewards": [{"type": "{{reward}}", "arguments": ["1000"]}]}
            }
            """);
        _game = isInLobby ? _game.Restart(seed: 2) : _game.Kill(seed: 2);
        if (isInLobby)
            _game.AwaitLobby();
    }

    T Await<T>() where T : Component
    {
        Await(() => _game.App.Scenes.FindAll<T>().Count == 1);
        return _game.App.Scenes.FindAll<T>().Single();
    }

    void Await(Func<bool> hasCome) => Assert.True(SpinWait.SpinUntil(() => _game.App.RunUntil(hasCome, timeout: 5f), TimeSpan.FromSeconds(60)));
}
