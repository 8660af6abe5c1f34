/*
 * Covers the win streak that lets the player look through pieces: the counting in
 * WinStreakManager, holding a finger on a piece in the running game, the banner after a level, and
 * the popup and guide that introduce it. The manager keeps its state in storage, so Begin can
 * build a new one that goes on where the last stopped. The tests in the running game write such
 * state to Preferences before the level is loaded.
 */
using Bench;
using Content;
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
        // The flag overrules the "enabled": false of the config, while the level limits of the
        // config stay in force.
        LocalConfig.Current.Set("WinStreak_Flag", """{"enabled": true}""");
        var streak = Begin();
        // Level 2 lies below unlock_level 3 and isn't counted; level 3 is the first win. The count
        // is therefore 1, short of the 2 wins that win_levels asks for.
        streak.AddWinStreak(2);
        streak.AddWinStreak(3);
        // Nothing is reached yet, and so nothing lost.
        streak.ResetWinStreak();
        Assert.Equal((1, false, false), (streak.GetWinStreakCount(), streak.XRayIsActive, streak.ShouldPopWinStreakTip()));

        streak.AddWinStreak(4);
        // Level 4 is the second win and switches the look through pieces on.
        Assert.Equal((true, true), (streak.XRayIsActive, streak.CheckShowStar()));
        streak.AddWinStreak(5);
        streak = Begin();
        Assert.Equal((3, true, false), (streak.GetWinStreakCount(), streak.XRayIsActive, streak.CheckShowStar()));
        // The first question uses the tip up, so the second one gets false. Ask just when the tip
        // will really be shown.
        Assert.Equal((true, false), (streak.ShouldPopWinStreakTip(), streak.ShouldPopWinStreakTip()));

        streak.ResetWinStreak();
        Assert.Equal((0, false), (streak.GetWinStreakCount(), streak.XRayIsActive));
        var stats = new Dictionary<string, object?>();
        streak.FillEventStats(stats);
        // The reset clears the running count, but the best streak of 3 stays in the stats.
        Assert.Equal(3, ((Dictionary<string, int>)stats["core_win_streak"]!)["max_win_streak"]);
    }

    [Fact]
    public void A_finger_that_rests_on_a_piece_looks_through_it_as_long_as_the_streak_holds()
    {
        using var game = new RunningGame();
        // The stored stage gives the player the streak's ability without winning levels first; it
        // has to be there before the level starts.
        Preferences.Current.SetInt("winStreakStage", 1);
        Preferences.Current.SetInt("isPopWinStreakTip", 0);
        game.GoTo(8);
        var middle = new Vector2(375, 750);
        // What the level shows before has gone.
        game.Await(static () => LimitedPromptMediator.s_view.IsOpen);
        game.Await(static () => !LimitedPromptMediator.s_view.IsOpen);
        game.Await(() => !TouchDispatcher.Current.IsInterfaceAt(middle));
        var taps = 0;
        RunningGame.Find<LevelRaycaster>().HoleRaycasted += _ => taps++;
        Assert.Equal((true, false), Hold());
        // Who looks through a piece doesn't mean to take its screw.
        Assert.Equal(0, taps);
        RunningGame.Find<WinStreakManager>().ResetWinStreak();
        // With the streak gone the same touch changes no material and counts as a tap on the hole.
        Assert.Equal((false, false), Hold());
        Assert.Equal(1, taps);
        Assert.Empty(game.Faults);

        (bool IsGlass, bool IsGlassLater) Hold()
        {
            // The ray finds the piece below the finger, so the materials are read from the one
            // that is really touched.
            Assert.True(Physics.Raycast(Camera.Main!.RayThrough(middle), out var hit));
            var look = hit.Collider.Object.GetInParents<Pian>()!._pianRenderer!;
            Input.Current.Move(middle);
            Input.Current.Press();
            game.App.Run(0.5f);
            // Read before the release, because the glass must be gone again shortly after it.
            var held = look.Materials;
            Input.Current.Release();
            game.App.Run(0.1f);
            return (held.Contains(game.Context.LevelConfig.TransparentMaterial), look.Materials.Contains(game.Context.LevelConfig.TransparentMaterial));
        }
    }

    /// <param name="press">When the player takes the prize, in seconds; 0 for never.</param>
    [Theory]
    [InlineData(2, 3, 0f, 0.85f)]
    [InlineData(3, 3, 0f, 0f)]
    [InlineData(4, 5, 0f, 5.85f)]
    [InlineData(4, 5, 0.7f, 0.7f)]
    [InlineData(4, 5, 2f, 2f)]
    public void What_follows_the_wins_in_a_row_comes_once_whether_the_player_takes_their_prize_or_not(int before, int now, float press, float seconds)
    {
        using var app = TestApp.New();
        var place = SceneObject.Dormant("streak", RectTransform.At(0, 0, 640, 300));
        WinStreakBar.AddBanner(place);
        var banner = new Template("streak", place).Copy().Get<WinStreakBannerUIController>()!;
        var times = new List<double>();
        banner.Completed += () => times.Add(app.Clock.Now);
        // The goal is 5 wins. From 2 to 3 the bar moves for 0.85 seconds, and from 3 to 3 there is
        // nothing to show. From 4 to 5 the prize is offered, and without a click the banner ends
        // by itself after 5.85 seconds.
        banner.Init(5, before, now);
        app.Run(press);
        if (press > 0f)
            banner._confirmClaim.Click();
        // It runs on well past 5.85 seconds, so a timeout that still fired after the click would
        // add a second entry and fail Assert.Single.
        app.Run(8f);
        Assert.Equal(seconds, Assert.Single(times), 0.1);
    }

    [Fact]
    public void The_first_look_through_pieces_is_introduced_and_the_hint_ends_with_the_level()
    {
        using var game = new RunningGame();
        Preferences.Current.SetInt("winStreakCount", 5);
        Preferences.Current.SetInt("winStreakStage", 1);
        game.Prepare(7);
        game.Await<WinStreakPopup>()._closeButton!.Click();
        game.Await(() => GuideMediator.s_view.IsOpen);
        // The level ends while the guide is open, and the guide must close in the same step,
        // without any time passing.
        game.Levels.Over(true);
        Assert.False(GuideMediator.s_view.IsOpen);

        game.GoTo(8);
        game.App.Run(8f);
        // The popup was seen in level 7, so level 8 must not bring it again.
        Assert.Empty(game.App.Scenes.FindAll<WinStreakPopup>());
        Assert.Empty(game.Faults);
    }

    static WinStreakManager Begin()
    {
        var streak = new WinStreakManager();
        streak.Begin();
        return streak;
    }
}
