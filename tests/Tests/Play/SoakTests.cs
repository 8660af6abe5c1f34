using Bench;
using Content.Boards;
using Game;
using Runtime;

namespace Tests;

[Collection(nameof(Alone))]
public class SoakTests
{
    [Fact]
    public void Nothing_of_a_level_is_left_in_the_next_ones() => Soak(levels: 22, round: 14);

    /// <summary>./test -method "*Two_hundred*" -explicit only</summary>
    [Fact(Explicit = true)]
    public void Two_hundred_levels_in_a_row_leave_nothing_behind() => Soak(levels: 200, round: Road.Boards.Count);

    // The first round fills the pools of screws and bodies and shows every feature once; from then on nothing may grow.
    static void Soak(int levels, int round)
    {
        using var game = new RunningGame();
        // What opens on the way would count as left behind.
        game.GoTo(7);
        CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_ID_INCREASE, null);
        game.GoTo(1);
        // The windows of a loss and of rewards stay once they were shown, and nobody knows in which round that is.
        game.Levels.Over(false);
        game.AwaitBoard();
        var popups = RunningGame.Find<IPopupSystem>();
        game.App.Await(popups.ShowPopup(new RewardsPopupData("CoreGameplay/reward_screen", null, [], RunningGame.Find<RewardViewFactory>(), RunningGame.Find<AToBAggregator>())));
        popups.CloseAllPopups();
        var (objects, bytes) = (new SortedDictionary<string, int>(), 0L);
        for (var level = 1; level <= levels; level++)
        {
            new BoardPlayer(game.App, game.Context).Play();
            // Some players go straight on, others by way of the lobby.
            if (level % 2 == 0)
                game.AwaitLobby();
            game.AwaitBoard();
            if (level != round)
                continue;
            // Windows stay once they were seen, and those of a lost level would come by chance, as would the wins in a row that it costs.
            Preferences.Current.SetInt("winStreakStage", 1);
            game.Levels.Over(false);
            game.AwaitBoard();
            (objects, bytes) = Measure(game);
        }
        var (objectsLater, bytesLater) = Measure(game);
        Assert.Empty(objectsLater.Except(objects).Select(entry => $"{entry.Value} {entry.Key}, before {objects.GetValueOrDefault(entry.Key)}"));
        Assert.InRange(bytesLater, 0, bytes + 4_000_000);
        Assert.Empty(game.Faults);
    }

    // Always on the same board, with nothing in flight and no lobby behind it: its room fills with each level won.
    static (SortedDictionary<string, int> Objects, long Bytes) Measure(RunningGame game)
    {
        var level = game.Context.Id;
        game.Reload();
        game.GoTo(2);
        game.App.Run(5f);
        var objects = game.CountObjects();
        var bytes = GC.GetTotalMemory(forceFullCollection: true);
        game.GoTo(level);
        return (objects, bytes);
    }
}
