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
        End(level: 3, won: false);
        Assert.Equal((3, 1), (GameData.Instance.CurId, GameData.Instance.GetFailNr(3)));
        End(level: 3, won: true);
        End(level: 4, won: true);

        Assert.Equal(5, GameData.Instance.CurId);
        Assert.True(GameData.Instance.GetPropCount(EPropType.kGold) > 500);
        Assert.DoesNotContain(log, entry => entry.Level == JournalLevel.Error);

        void End(int level, bool won)
        {
            // Content loads beside the frames, in its own time.
            Assert.True(SpinWait.SpinUntil(() =>
            {
                app.Step();
                return ScopeRegistry.Instance.HasScope("Gameplay") && Context is { IsStarted: true, IsOver: false } context && context.Id == level;
            }, TimeSpan.FromSeconds(60)));
            ScopeRegistry.Instance.TryResolveInScope<ILevelManager>("Gameplay", out var manager);
            manager!.Over(won);
        }
    }

    static GameplayContext? Context => ScopeRegistry.Instance.TryResolveInScope<GameplayContext>("Gameplay", out var context) ? context : null;
}
