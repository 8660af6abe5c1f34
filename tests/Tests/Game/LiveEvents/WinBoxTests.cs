/*
 * Covers the boxes for wins in a row, first as plain arithmetic of WinBoxStage and then in the
 * running game. The second test ends levels through Win and looks at which wins stop at the win
 * window, what a box pays, and where an unopened box turns up again. It is one long run from level
 * 5 to 9, so each step builds on the streak and the boxes left by the one before.
 */
using Bench;
using Game;

namespace Tests;

public class WinBoxTests
{
    [Theory]
    [InlineData(0, false, "0/3 to box 1")]
    [InlineData(2, true, "2/3 to box 1")]
    [InlineData(3, true, "3/3 to box 1, which comes")]
    [InlineData(3, false, "3/7 to box 2")]
    [InlineData(7, true, "7/7 to box 2, which comes")]
    [InlineData(15, true, "15/15 to box 3, which comes")]
    [InlineData(15, false, "0/3 to box 1")]
    public void A_box_that_has_come_is_the_beginning_of_the_way_to_the_next(int wins, bool isNew, string expected)
    {
        // Boxes come at 3, 7 and 15 wins. With 3 wins and isNew the way to box 1 is full, 3/3;
        // without it the same 3 wins already count toward box 2, 3/7. After the last box the way
        // begins again, so 15 reads 0/3. Phase counts from zero.
        var stage = WinBoxStage.Of(wins, isNew, 3, 7, 15);
        Assert.Equal(expected, $"{stage.Wins}/{stage.Max} to box {stage.Phase + 1}{(stage.IsArriving ? ", which comes" : "")}");
    }

    [Fact]
    public void The_win_that_earns_a_box_shows_it_others_lead_straight_on_and_a_loss_ends_the_row()
    {
        using var game = new RunningGame();
        game.GoTo(5);
        // Two wins are set beforehand, so the next one is the third and earns the first box.
        GameData.Instance.SetCurWinTimes(2);
        Win();
        var window = game.App.Scenes.FindAll<WinView>().Single();
        Assert.Equal(("3/3", "0"), (window._lbl_win_step.Value, window._counts[0].Value));
        game.Await(() => window._counts[0].Value == "x 1");
        // The label has moved on to the way to the second box, which the game's own settings put
        // at 6 wins.
        Assert.Equal("3/6", window._lbl_win_step.Value);

        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        // Two clicks on the box must pay once, and two on the play button must lead to level 6,
        // not 7.
        window._boxes[0]._btn_box.Click();
        window._boxes[0]._btn_box.Click();
        Assert.Equal((coins + Promised.Coins(GameData.Instance.GetCurWinRewards(phase: 0, multi: 1)), "0"), (GameData.Instance.GetPropCount(EPropType.kGold), window._counts[0].Value));
        window._btn_play.Click();
        window._btn_play.Click();
        game.Await(() => game.Context is { IsStarted: true, Id: 6 });

        // The fourth win earns nothing, so the window stays closed and level 7 follows directly.
        Win();
        Assert.Equal((false, 7), (WinMediator.s_view.IsOpen, game.Context.Id));

        // One that was left closed waits behind the next win, and in the lobby.
        GameData.Instance.SetCurWinBoxCountByPhase(1, 1);
        Win();
        game.App.Scenes.FindAll<WinView>().Single()._btn_play.Click();
        game.Await(() => game.Context is { IsStarted: true, Id: 8 });
        game.Levels.Over(true);
        // LeaveResult is tried again in each round until the lobby is reached; then the window
        // must open there by itself for the box still waiting.
        game.Await(() =>
        {
            if (!game.IsInLobby)
                game.LeaveResult(toLobby: true);
            return game.IsInLobby && WinMediator.s_view.IsOpen;
        });
        game.App.Scenes.FindAll<WinView>().Single()._btn_play.Click();
        game.Await(() => game.Context is { IsEntered: true, IsStarted: true, Id: 9 });

        game.Levels.Over(false);
        game.AwaitBoard();
        Assert.Equal(0, GameData.Instance.GetCurWinTimes());
        Assert.Empty(game.Faults);

        void Win()
        {
            // Read before the level is ended, since the id moves on with the win. The wait ends at
            // either outcome: the win window, or the next level already begun.
            var next = game.Context.Id + 1;
            game.Levels.Over(true);
            game.Await(() =>
            {
                if (!WinMediator.s_view.IsOpen)
                    game.LeaveResult();
                return WinMediator.s_view.IsOpen || (game.Context.IsStarted && game.Context.Id == next);
            });
        }
    }
}
