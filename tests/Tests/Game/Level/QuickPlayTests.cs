/*
 * Plays the real scenes from the start: level 3 is reloaded, lost and then won, and level 4 is
 * won. End waits for a level to be running before it ends it, and Await steps the app until the
 * expected level has started. Services are looked up by scope anew each time, since scenes are
 * loaded again in between.
 */
using Game;

namespace Tests;

public class QuickPlayTests
{
    [Fact]
    public void The_game_opens_in_the_players_level_goes_on_after_a_win_and_repeats_a_lost_one()
    {
        using var app = TestApp.New(out var log);
        Preferences.Current.SetInt("curId", 3);
        app.Scenes.Load("first");
        Await(app, level: 3);
        // Serves as a marker: it has to outlast the reload of the scene and be cleared by the win.
        Find<WinStreakManager>("Engagement").StartXRay = true;
        app.Run(3f);
        var isReloaded = false;
        Find<ISceneLoadingService>("Project").LoadScene("area", () => isReloaded = true);
        Assert.True(app.RunUntil(() => isReloaded));
        Await(app, level: 3);
        Assert.True(Find<WinStreakManager>("Engagement").StartXRay);
        End(level: 3, won: false);
        // A loss keeps the level and counts one failure.
        Assert.Equal((3, 1), (GameData.Instance.CurId, GameData.Instance.GetFailNr(3)));
        End(level: 3, won: true);
        Assert.False(Find<WinStreakManager>("Engagement").StartXRay);
        End(level: 4, won: true);

        Assert.Equal(5, GameData.Instance.CurId);
        Assert.True(GameData.Instance.GetPropCount(EPropType.kGold) > 500);
        Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error);

        void End(int level, bool won)
        {
            Await(app, level);
            Find<ILevelManager>("Gameplay").Over(won);
        }
    }

    // Content loads beside the frames, in its own time.
    static void Await(App app, int level) => Assert.True(SpinWait.SpinUntil(() =>
    {
        // One frame for each check, against a limit of 60 seconds of real time.
        app.Step();
        // From the lobby the player goes on.
        if (ScopeRegistry.Instance.HasScope("Gameplay") && Find<GameplayContext>("Gameplay") is { IsPreviewed: true, IsBegan: true, IsEntered: false })
            AreaMgr.Instance.EnterMainLevel(Find<ILevelPreview>("Gameplay"));
        // The scope is asked for first, because Find fails the test when it is missing, as it may
        // be between scenes.
        return ScopeRegistry.Instance.HasScope("Gameplay") && Find<GameplayContext>("Gameplay") is { IsStarted: true, IsOver: false } context && context.Id == level;
    }, TimeSpan.FromSeconds(60)));

    static T Find<T>(string scope) where T : class
    {
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<T>(scope, out var service));
        return service;
    }
}
