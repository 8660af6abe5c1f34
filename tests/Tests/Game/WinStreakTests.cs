/*
 * Checks the win streak twice: on a bare WinStreakManager, where a new instance has to pick up the
 * stored count, and in a whole running game, where the popup and the guide hint appear. The first
 * test sets the configuration before each Begin that should see it. The second plants a stored
 * streak before the level is prepared.
 */
using Bench;
using Game;
using Services;

namespace Tests;

public class WinStreakTests
{
    [Fact]
    public void Enough_wins_let_the_player_look_through_pieces_until_they_lose()
    {
        using var app = TestApp.New();
        LocalConfig.Current.Set("WinStreak_Config", """{"enabled": false, "unlock_level": 3, "win_levels": 2}""");
        Assert.False(Begin().IsOn);
        // The flag alone turns the feature on, though the other entry still says false.
        LocalConfig.Current.Set("WinStreak_Flag", """{"enabled": true}""");
        var streak = Begin();
        // Level 2 lies below unlock_level 3 and isn't counted; level 3 is, which makes the count
        // 1.
        streak.AddWinStreak(2);
        streak.AddWinStreak(3);
        // Nothing is reached yet, and so nothing lost.
        streak.ResetWinStreak();
        Assert.Equal((1, false, false), (streak.GetWinStreakCount(), streak.XRayIsActive, streak.ShouldPopWinStreakTip()));

        // The second counted win reaches win_levels, so the look through pieces becomes active and
        // the star is due.
        streak.AddWinStreak(4);
        Assert.Equal((true, true), (streak.XRayIsActive, streak.CheckShowStar()));
        streak.AddWinStreak(5);
        streak = Begin();
        Assert.Equal((3, true, false), (streak.GetWinStreakCount(), streak.XRayIsActive, streak.CheckShowStar()));
        // Asking uses the tip up: the first call says yes and the second no.
        Assert.Equal((true, false), (streak.ShouldPopWinStreakTip(), streak.ShouldPopWinStreakTip()));

        streak.ResetWinStreak();
        Assert.Equal((0, false), (streak.GetWinStreakCount(), streak.XRayIsActive));
        var stats = new Dictionary<string, object?>();
        streak.FillEventStats(stats);
        // The longest streak outlives the reset, so 3 is reported although the count is 0.
        Assert.Equal(3, ((Dictionary<string, int>)stats["core_win_streak"]!)["max_win_streak"]);
    }

    [Fact]
    public void The_first_look_through_pieces_is_introduced_and_the_hint_ends_with_the_level()
    {
        using var game = new RunningGame();
        // Both values must be stored before Prepare, so that the level starts with a streak
        // already long enough.
        Preferences.Current.SetInt("winStreakCount", 5);
        Preferences.Current.SetInt("winStreakStage", 1);
        game.Prepare(7);
        Await(() => game.App.Scenes.FindAll<WinStreakPopup>().Count == 1);
        game.App.Scenes.FindAll<WinStreakPopup>().Single()._closeButton!.Click();
        Await(() => GuideMediator.s_view.IsOpen);
        game.Levels.Over(true);
        Assert.False(GuideMediator.s_view.IsOpen);

        game.GoTo(8);
        // Eight seconds give the popup ample time to come back, which it must not do in the next
        // level.
        game.App.Run(8f);
        Assert.Empty(game.App.Scenes.FindAll<WinStreakPopup>());
        Assert.Empty(game.Faults);

        // Each try runs up to 5 seconds of app time, and tries repeat for up to 60 real seconds,
        // so work outside the frames gets time to finish.
        void Await(Func<bool> hasCome) => Assert.True(SpinWait.SpinUntil(() => game.App.RunUntil(hasCome, timeout: 5f), TimeSpan.FromSeconds(60)));
    }

    static WinStreakManager Begin()
    {
        var streak = new WinStreakManager();
        streak.Begin();
        return streak;
    }
}
