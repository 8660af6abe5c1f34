/*
 * Checks the board that is built behind the lobby before the player enters the level. The
 * constructor brings a running game to level 4 and then puts it back into the state before entry.
 * Show asks for the preview, waits until the level has begun and returns its board.
 * StartPreviewLevel turns that board into the played level, and Preview(false) only hides it until
 * then.
 */
using Bench;
using Game;

namespace Tests;

public sealed class PreviewTests : IDisposable
{
    readonly RunningGame _game = new();
    readonly ILevelPreview _preview = RunningGame.Find<ILevelPreview>();

    public PreviewTests()
    {
        _game.GoTo(4);
        _game.Levels.Clear();
        _game.Context.SetIsEntered(false);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_next_level_waits_behind_the_lobby_and_begins_on_the_board_that_stands_there()
    {
        // The player looks at something else while it is built.
        _preview.Preview(true);
        // Turned off again before the board is finished; a later Show must still find a usable
        // one.
        _preview.Preview(false);
        _game.App.Run(2f);
        var board = Show();
        _game.App.Run(2f);
        Assert.False(_game.Context.IsStarted);
        // A wrong level or mode is refused and leaves the preview as it was, so the right call
        // after it succeeds, though just once.
        Assert.False(_preview.StartPreviewLevel(5, ELevelMode.kNormal));
        Assert.False(_preview.StartPreviewLevel(4, ELevelMode.kChallenge));

        Assert.True(_preview.StartPreviewLevel(4, ELevelMode.kNormal));
        Assert.False(_preview.StartPreviewLevel(4, ELevelMode.kNormal));
        // Once the level has started, this call must not hide the board any more.
        _preview.Preview(false);
        _game.AwaitBoard();

        Assert.Same(board, _game.Context.LevelArea);
        Assert.True(board.Object.IsActive);
        Assert.NotEmpty(board.HoleList);
        Assert.NotNull(new BoardPlayer(_game.App, _game.Context).Play());
        Assert.Empty(_game.Faults);
    }

    [Fact]
    public void No_screw_waits_in_the_air_for_the_piece_that_hangs_on_it()
    {
        // A piece whose body is not kinematic is moved by physics, so it needs time to settle.
        // Until then the piece is not drawn and its screw hole has a scale of 0.
        var hanging = Show().Pians.First(static piece => piece.Rigidbody is { IsKinematic: false });
        var holes = new List<Hole>();
        hanging.FindAllHoles(holes);
        Assert.Equal((false, false), (hanging.PainRenderer!.Enabled, holes[0].Transform.LocalScale.X > 0f));
        _game.App.Run(2f);
        Assert.Equal((true, true), (hanging.PainRenderer.Enabled, holes[0].Transform.LocalScale.X > 0f));
    }

    [Fact]
    public void The_board_is_built_anew_only_when_it_is_no_longer_the_right_one()
    {
        var first = Show();
        _preview.Preview(false);
        Assert.False(first.Object.IsActive);
        Assert.Same(first, Show());
        Assert.True(first.Object.IsActive);

        // A change of skin or of level makes the standing board the wrong one. Hiding and showing
        // alone does not.
        GameData.Instance.LastScrewSkin = "another one";
        var second = Show();
        GameData.Instance.SetCurId(5, saveToCloud: false);
        var third = Show();

        Assert.Equal(3, new[] { first, second, third }.Distinct().Count());
        Assert.Equal(5, _game.Context.Id);
        // The replaced boards must be gone from the scene.
        Assert.Single(_game.App.Scenes.FindAll<LevelArea>());
    }

    [Fact]
    public void However_often_the_play_scene_came_its_room_stands_behind_the_lobby_alone_and_the_board_is_built_once()
    {
        // The second turn shows whether anything left by the play scene before makes the room
        // stand too early or the board load twice.
        for (var i = 0; i < 2; i++)
        {
            _game.Reload();
            Assert.False(HomeRoom.Instance!._stage.IsActive);
            _game.Levels.Clear();
            _game.Context.SetIsEntered(false);
            var loads = 0;
            _game.Context.LevelStartedLoading += () => loads++;
            Show();
            Assert.Equal((true, 1), (HomeRoom.Instance._stage.IsActive, loads));
        }
    }

    [Fact]
    public void The_room_is_seen_from_one_place_whatever_is_left_of_the_toy_in_it()
    {
        Show();
        _preview.StartPreviewLevel(4, ELevelMode.kNormal);
        _game.AwaitBoard();
        var player = new BoardPlayer(_game.App, _game.Context);
        // Takes the toy apart until 14 screws or fewer are left, so the view after the reload is
        // taken on a partly emptied board and can be compared with that of a full one.
        while (_game.Context.LevelArea!.GetLeftScrewCount() > 14)
            player.Move();
        _game.Reload();
        var before = Look();
        _game.Levels.Clear();
        _game.Context.SetIsEntered(false);
        Show();
        _game.App.Step();
        Assert.InRange(Vector3.Distance(before, Look()), 0f, 0.001f);

        // The room grows with toys that are seen from further away.
        static Vector3 Look() => RunningGame.Find<GameplayCameraController>().CameraData.VPreview!.Transform.Position / HomeRoom.Instance!._ground.LocalScale.X;
    }

    /// <summary>
    /// Returns the standing board if it still fits, otherwise a new one.
    /// </summary>
    LevelArea Show()
    {
        _preview.Preview(true);
        _game.Await(() => _game.Context.IsBegan);
        return _game.Context.LevelArea!;
    }
}
