/*
 * Checks how a room shows its furniture, first on a bare room built by hand and then in a running
 * game. The first two tests call RoomBuilder directly and compare the names of its active
 * children. The third plays a level, wins it and follows the new piece into the room card that
 * comes before the result.
 */
using Bench;
using Game;

namespace Tests;

public sealed class HomeRoomTests
{
    [Fact]
    public void A_room_shows_what_was_won_and_where_the_next_piece_goes()
    {
        using var app = TestApp.New();
        var room = Room("sofa", "lamp", "rug");
        room.Init();
        Assert.Empty(Shown(room));

        room.Refresh(0, 0, "lamp", ["sofa"], preview: false);
        // The same call again must not add a second lamp or sofa.
        room.Refresh(0, 0, "lamp", ["sofa"], preview: false);
        Assert.Equal(["lamp", "sofa"], Shown(room));
        // A child named lamp is active, yet the object FindFurniture returns is not: without the
        // preview something else of that name marks the place. With the preview it is the piece
        // itself.
        Assert.False(room.FindFurniture("lamp")!.Object.IsActive);

        room.Refresh(0, 0, "lamp", ["sofa"], preview: true);
        Assert.Equal(["lamp", "sofa"], Shown(room));
        Assert.True(room.FindFurniture("lamp")!.Object.IsActive);

        room.Refresh(0, 0, "", ["rug"], preview: false);
        Assert.Equal(["rug"], Shown(room));
        room.Refresh(0, 1, "", [], preview: false);
        // With 1 as the second argument the whole room shows although the list of won pieces is
        // empty; with 0 the list decides.
        Assert.Equal(["lamp", "rug", "sofa"], Shown(room));
    }

    [Fact]
    public void Furniture_appears_piece_by_piece_until_somebody_leaves()
    {
        using var app = TestApp.New();
        var room = Room("sofa", "lamp", "rug");
        var ends = 0;
        room.DisplayRoomFurnitures(() => ends++);
        app.Run(0.07f);
        // After 0.07 seconds the first two of three pieces are there and the rug is still to come.
        // The names are sorted, hence lamp before sofa.
        Assert.Equal(["lamp", "sofa"], Shown(room));
        app.Run(3f);
        Assert.Equal(1, ends);

        room.DisplayRoomFurnitures(() => ends++);
        room.Object.SetActive(false);
        app.Run(3f);
        // Switching the room off in the middle stops the sequence, and its callback must not run:
        // the count stays at 1 from the first round.
        Assert.Equal(1, ends);
    }

    [Fact]
    public void What_a_level_brings_fills_while_it_is_played_and_moves_into_its_room()
    {
        using var game = new RunningGame();
        var player = new BoardPlayer(game.App, game.Context);
        // Without some progress the comparison below would hold for an empty picture too, 0
        // against 0.
        while (game.Context.LevelArea!.GetScrewProgress() == 0)
            player.Move();
        game.App.Run(3f);
        Assert.Equal(game.Context.LevelArea.GetScrewProgress(), game.App.Scenes.FindAll<UIUnlockRole>().Single()._imgRole.FillAmount);

        game.App.State<Picture>().ScreenSize = new(1600, 900);
        game.Levels.Over(success: true);
        // The card takes a tap as its way on once this hint is active, so the test waits for it
        // and not just for the card.
        game.Await(() => game.App.Scenes.FindAll<RoomItem>() is [{ _lbl_btn_tap.Object.IsActive: true }]);
        var card = game.App.Scenes.FindAll<RoomItem>().Single();
        Assert.Equal(("Living room", $"1/{card._unlock_room.Object.GetInChildren<RoomBuilder>()!._furnitureObjs.Count}", true), (card._lbl_name.Value, card._lbl_step.Value, card._unlock_room.FindFurniture("living-rug")!.Object.IsActive));
        // The first time, the player looks at it for as long as they like.
        game.App.Run(5f);
        Assert.False(IsResultOpen());
        // A tap beside the room must not reach what lies below.
        Input.Current.Move(new(10, 450));
        Input.Current.Press();
        Input.Current.Release();
        game.Await(IsResultOpen);

        game.GoTo(2);
        game.Levels.Over(success: true);
        // This time the test makes no tap, so the result has to open by itself.
        game.Await(IsResultOpen);
        Assert.Empty(game.Faults);

        bool IsResultOpen() => game.App.Scenes.FindAll<WinLevelPopup>().Any();
    }

    /// <summary>
    /// Sorted by name, so that the order of the children doesn't matter; the shell is left out
    /// because it is no furniture.
    /// </summary>
    static IEnumerable<string> Shown(RoomBuilder room) =>
        room.Transform.Children.Where(piece => piece.Object.IsActive && piece.Name != "base").Select(piece => piece.Name).Order();

    static RoomBuilder Room(params string[] furniture)
    {
        var root = new SceneObject("room");
        var shell = root.AddChild("base");
        var pieces = furniture.Select(name => root.AddChild(name)).ToList();
        return root.Add<RoomBuilder>(room => (room._baseObj, room._furnitureObjs) = (shell, pieces));
    }
}
