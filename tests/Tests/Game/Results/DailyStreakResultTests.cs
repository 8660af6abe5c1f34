/*
 * Plays a running game with a daily streak in progress and checks which popups follow a win, a
 * loss or a missed deadline, and in what order. Each test starts with Join, which writes a saved
 * streak record and starts the game again so that the new instance finds it. The test then ends
 * level 5 through Levels.Over, or waits in the lobby, and follows the popups with Await. Stretches
 * of App.Run show that a popup holds back the next one until the player closes it.
 */
using Bench;
using Game;

namespace Tests;

/// <summary>How the ends of levels show in the daily streak, in the running game.</summary>
public sealed class DailyStreakResultTests : IDisposable
{
    /// <summary>
    /// Not readonly, because Join puts the instance returned by Kill or Restart here; Dispose then
    /// ends the latest one.
    /// </summary>
    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    static int Coins => GameData.Instance.GetPropCount(EPropType.kGold);

    [Fact]
    public void Wins_lead_up_to_the_treasure_and_then_to_their_own_result()
    {
        // Milestone 4 leaves three wins to the treasure: they reach 5, 6 and 7 of 7.
        Join(milestone: 4, hoursLeft: 5);
        _game.GoTo(5);
        _game.Levels.Over(true);
        // Whoever reads how it works goes on when they like.
        var reading = _game.Await<DailyLevelStreakMainPopup>();
        reading._infoButton.Click();
        _game.Await<SimpleMessagePopup>()._closeButton!.Click();
        _game.App.Run(6f);
        Assert.Empty(_game.App.Scenes.FindAll<WinLevelPopup>());
        reading._closeButton!.Click();
        _game.Await<WinLevelPopup>();

        // Nobody touches the streak popup after this win, and the result has to come all the same.
        _game.GoTo(5);
        _game.Levels.Over(true);
        Assert.Equal("6/7", _game.Await<DailyLevelStreakMainPopup>()._milestones.Value);
        _game.Await<WinLevelPopup>();

        _game.GoTo(5);
        _game.Levels.Over(true);
        var main = _game.Await<DailyLevelStreakMainPopup>();
        // With the treasure reached there is no close button, so the claim is the way on.
        Assert.False(main._closeButton!.Object.IsActive);
        // Read after the win, so the difference of 250 is what the claim alone pays.
        var coins = Coins;
        _game.Await<DailyLevelStreakWinPopup>()._claimButton.Click();
        _game.Await<WinLevelPopup>();
        Assert.Equal(coins + 250, Coins);
        _game.Await(() => !main.Object.IsActive);
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void A_treasure_that_can_not_be_given_keeps_nobody_from_their_result()
    {
        // One win from milestone 6 reaches the treasure, whose type is "gems" here instead of
        // "coins".
        Join(milestone: 6, hoursLeft: 5, reward: "gems");
        _game.GoTo(5);
        _game.Levels.Over(true);
        _game.Await<DailyLevelStreakMainPopup>();

        _game.Await<WinLevelPopup>();
        _game.Await(() => _game.App.Scenes.FindAll<DailyLevelStreakMainPopup>().Count == 0);
    }

    [Fact]
    public void A_lost_level_ends_the_streak_before_the_player_may_try_again()
    {
        Join(milestone: 2, hoursLeft: 5);
        _game.GoTo(5);
        _game.Levels.Over(false);
        _game.Await<LevelRevivePopup>()._closeButton!.Click();
        var lose = _game.Await<LevelLosePopup>();
        Assert.True(lose._dailyLevelStreakParent.IsActive);
        lose._closeButton!.Click();
        var main = _game.Await<DailyLevelStreakMainPopup>();
        // Six idle seconds show that the retry popup waits for the streak popup to be closed.
        _game.App.Run(6f);
        Assert.Empty(_game.App.Scenes.FindAll<LevelRetryPopup>());

        main._closeButton!.Click();
        _game.Await<LevelRetryPopup>();
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Who_comes_back_too_late_hears_of_it_in_the_lobby_and_may_join_the_next_streak()
    {
        // With -30 the streak began 54 hours ago and ended 30 hours ago.
        Join(milestone: 2, hoursLeft: -30, isInLobby: true);
        _game.Await<DailyLevelStreakMainPopup>()._closeButton!.Click();
        var badges = RunningGame.Find<BadgesController>();
        // The badge may not exist yet on the first polls, so a missing one counts as not shown.
        _game.Await(() => badges.GetBadgeData("DailyLevelStreak/badge")?.GetComponentModelByType<BadgeNotificationComponentModel>() is { Show: true });

        badges.GetBadgeData("DailyLevelStreak/badge")!.Clicked!();
        _game.Await<DailyLevelStreakOptInPopup>()._startButton.Click();
        _game.Await<DailyLevelStreakPresentationPopup>()._closeButton!.Click();
        Assert.Equal("0/7", _game.Await<DailyLevelStreakMainPopup>()._milestones.Value);
        Assert.Empty(_game.Faults);
    }

    /// <summary>The player has joined on an earlier day, as the record of that day says.</summary>
    void Join(int milestone, int hoursLeft, string reward = "coins", bool isInLobby = false)
    {
        GameData.Instance.SetCurId(5, saveToCloud: false);
        var now = _game.App.Clock.UtcNow;
        // Has to be written before the game starts again below. The streak spans 24 hours: with
        // hoursLeft 5 it began 19 hours ago and ends in 5.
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
}
