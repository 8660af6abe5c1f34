/*
 * Plays the running game to check what the purchase of all boxes opens, what it earns and whether
 * it survives the end of the program. The tests drive a RunningGame to a board, the lobby or a
 * lost level, set the store's answer to success and buy there. Kill ends the program abruptly and
 * gives back the next game, which has to find the purchase again.
 */
using Bench;
using Game;
using Runtime;
using Services;

namespace Tests;

public sealed class OwnedBoxTests : IDisposable
{
    /// <summary>
    /// Not readonly, because Kill returns another game. Its result must be stored here, or later
    /// steps and Dispose would use the old one.
    /// </summary>
    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Asked anew each time, since the table changes with the level and after Kill.
    /// </summary>
    static BoxQueue Boxes => Desktop.Instance!.BoxQueue;

    static int Locked => Boxes.ScrewBoxList.Count(static box => box.BoxState == EBoxState.kRVLock);

    [Fact]
    public void Who_buys_all_boxes_in_the_lobby_finds_them_open_also_in_a_level_left_in_its_midst_and_earns_with_them_what_others_do()
    {
        _game.GoTo(13);
        new BoardPlayer(_game.App, _game.Context).Move();
        _game.App.Run(3f);
        // Leaves the level in its midst, after a move, so that there is a begun board to come back
        // to.
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
        _game.App.Run(1f);
        _game.AwaitLobby();
        _game.Await(static () => LocalStore.Current.IsReady);
        LocalStore.Current.Answer = PurchaseFailure.None;
        _game.App.Await(LocalStore.Current.Buy(GameIAPMgr.UnlockBoxesId));
        // Buying in the lobby doesn't touch the old board yet; its two boxes open when the board
        // is shown again.
        Assert.Equal(2, Locked);
        _game.AwaitBoard();
        Assert.Equal(0, Locked);

        new BoardPlayer(_game.App, _game.Context).Move();
        _game.App.Run(3f);
        _game = _game.Kill(seed: 2);
        var card = RunningGame.Find<StampManager>();
        card.UseTestConfig();
        var (stamps, opened) = (card.CurrentNum, 0);
        // The listener is added after Kill, so it hears the events of the new game. Two boxes that
        // would have been locked bring two stamps and two events.
        CrossCtxEvtManager.AddEvtListener(CrossConst.REFRESH_BOX_PACK, _ => opened++);
        Assert.Equal(0, Locked);
        _game.Levels.Over(true);
        Assert.Equal((stamps + 2, 2), (card.CurrentNum, opened));

        // A level that is given up earns nothing.
        _game.AwaitBoard();
        Assert.Equal(0, Locked);
        _game.Levels.Restart();
        _game.AwaitBoard();
        _game.Levels.Over(false);
        Assert.Equal((stamps + 2, 2), (card.CurrentNum, opened));
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void Boxes_that_are_bought_in_a_level_count_once_though_the_program_dies_at_once()
    {
        _game.GoTo(13);
        RunningGame.Find<StampManager>().UseTestConfig();
        _game.Await(static () => LocalStore.Current.IsReady);
        LocalStore.Current.Answer = PurchaseFailure.None;
        // The purchase is complete before another frame runs, and Kill follows at once, so nothing
        // that a later frame would save can help.
        Assert.True(LocalStore.Current.Buy(GameIAPMgr.UnlockBoxesId).IsCompletedSuccessfully);
        _game = _game.Kill(seed: 2);

        var card = RunningGame.Find<StampManager>();
        card.UseTestConfig();
        _game.Levels.Over(true);
        // The two boxes earn two stamps; a purchase counted again after the restart would show
        // here.
        Assert.Equal((0, 2), (Locked, card.CurrentNum));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_buys_all_boxes_for_a_lost_level_goes_on_with_it(bool isAskedTwice)
    {
        _game.GoTo(13);
        _game.Await(static () => LocalStore.Current.IsReady);
        LocalStore.Current.Answer = PurchaseFailure.None;
        _game.Levels.Over(false);
        // The cast gives the variable the common base type, as the popup of the second offer is of
        // another class.
        var popup = (ReviveOfferPopup)_game.Await<LevelRevivePopup>();
        if (isAskedTwice)
        {
            popup.OnCloseButtonPressed();
            popup = _game.Await<LevelLosePopup>();
        }
        // The purchase isn't awaited; the second of frames after it lets the popup close and the
        // level go on.
        LocalStore.Current.Buy(GameIAPMgr.UnlockBoxesId).Forget();
        _game.App.Run(1f);
        Assert.Equal((0, false, 0), (Locked, _game.Context.IsOver, _game.App.Scenes.FindAll<ReviveOfferPopup>().Count));
    }

    [Fact]
    public void Seven_boxes_fit_beside_each_other()
    {
        // The product is owned before the level begins, and the timed box is added on top of that.
        GameIAPMgr.Instance.AddPurchasedProduct(GameIAPMgr.UnlockBoxesId, isNew: true);
        _game.GoTo(20);
        Boxes.UnlockLimitedBox();
        _game.App.Run(3f);
        var eye = Camera.Showing(Boxes.Object.Layer)!;
        var places = Boxes.ScrewBoxList.Where(static box => box.Object.IsActive).Select(box => eye.WorldToScreen(box.Transform.Position).X).Order().ToArray();
        Assert.True(places.Length >= 7);
        // Half the distance between two neighbors stands for half a box, so the outer edges are
        // checked and not just the centers. The places are sorted for this, because the list need
        // not run from left to right.
        var half = (places[1] - places[0]) / 2;
        Assert.InRange(places[0] - half, 0, 750);
        Assert.InRange(places[^1] + half, 0, 750);
    }
}
