/*
 * Plays whole games with simulated fingers, to show that boards and toys can be won, keep their
 * form and keep what the player has got. A test starts a RunningGame, goes to a level, lets a
 * BoardPlayer act on the game's Context and then looks at the board, the player's data or Faults.
 * Levels count from 1 but Road.Boards from 0, so index and level differ by one throughout. Tests
 * that kill the game go on with the one that Kill returns, and read the shared instances anew from
 * then on.
 */
using Bench;
using Content.Boards;
using Content.ConfigTables;
using Game;

namespace Tests;

public class PlayTests
{
    // Colours are dealt by chance. This player, who uses no booster, loses half of the games on the hardest boards.
    const int MostTries = 15;

    // Four players side by side: no other test takes as long.
    [Fact]
    public void A_careful_player_wins_every_board() =>
        Parallel.ForEach(Road.Boards.Index().Chunk((Road.Boards.Count + 3) / 4), static stretch =>
        {
            // Rounding up keeps it at four stretches at most: 14 boards give (14 + 3) / 4 = 4, so
            // stretches of 4, 4, 4 and 2.
            using var game = new RunningGame();
            // A new game stands on the first board by itself, so only the later stretches have to
            // jump.
            if (stretch[0].Index > 0)
                game.GoTo(stretch[0].Index + 1);
            foreach (var (_, board) in stretch)
            {
                // Nothing jumps within a stretch, so the name also proves that a win leads on to
                // the next board.
                Assert.Equal(board.Name, game.Context.LevelArea!.Object.Name);
                Assert.True(WinsWithin(game, MostTries), $"Nobody can win the {board.Name}.");
            }
            Assert.Empty(game.Faults);
        });

    [Fact]
    public void Each_collection_begins_with_a_toy_of_its_own_that_can_be_won()
    {
        using var game = new RunningGame();
        // Pairs collections and toys by their position, and ends with the shorter of the two.
        foreach (var (collection, toy) in ThemeMgr.Instance.GetCollectionActivities().Zip(Road.Rare))
        {
            // The collection's own count ends the loop, not what Play returns, so the win must
            // also have been recorded.
            for (var tries = 0; collection.GetCompleteCount() == 0; tries++)
            {
                Assert.True(tries < MostTries, $"Nobody can win the {toy.Name}.");
                ThemeMgr.Instance.SetCurrentActivity(collection);
                ThemeMgr.Instance.GotoLevel();
                // Mode and name are both asked for, as the board that was left may still be in the
                // context for some frames.
                game.Await(() => game.Context is { Mode: ELevelMode.kTheme, IsStarted: true, IsOver: false } && game.Context.LevelArea!.Object.Name == toy.Name);
                // Gives a piece that doesn't hold time to sink or turn before the first tap.
                game.App.Run(3f);
                Assert.Empty(BentPieces(game.Context.LevelArea!, toy));
                new BoardPlayer(game.App, game.Context).Play();
                game.App.Run(1f);
            }
        }
        Assert.Empty(game.Faults);
    }

    [Fact]
    public void Without_the_server_later_levels_are_played_on_the_boards_of_the_first_ones()
    {
        using var game = new RunningGame();
        // Has to come before GoTo, which is what fetches the board.
        game.App.Content.Server.IsReachable = false;
        // Its own board has other rules.
        game.GoTo(Road.Boards.Index().Last(board => !board.Item.Swings).Index + 1);

        Assert.Contains(game.Context.LevelArea!.Object.Name, Road.Boards.Take(19).Select(board => board.Name));
        Assert.True(WinsWithin(game, MostTries));
    }

    [Fact]
    public void Toys_keep_their_form_until_somebody_touches_them()
    {
        using var game = new RunningGame();
        // Gathers the pieces of all levels, so that one failure shows the whole list.
        var bent = new List<string>();
        for (var level = 1; level <= Road.Boards.Count; level++)
        {
            game.GoTo(level);
            game.App.Run(3f);
            bent.AddRange(BentPieces(game.Context.LevelArea!, Road.Boards[level - 1]));
        }
        Assert.Empty(bent);
    }

    [Fact]
    public void No_toy_comes_back_soon_or_in_the_same_colours()
    {
        using var game = new RunningGame();
        var seen = new Dictionary<BoardPlan, (int Level, string Address)>();
        for (var level = 1; level <= Levels.Count; level++)
        {
            var (toy, entry) = Road.MainLevel(level);
            Assert.True(game.App.Content.Has(entry.AssetAddress), $"There is no '{entry.AssetAddress}'.");
            if (seen.TryGetValue(toy, out var before))
            {
                // A toy seen on level 10 may come again from level 35 on.
                Assert.InRange(level - before.Level, 25, int.MaxValue);
                // The address differs by colours, and is compared with the toy's latest showing
                // only.
                Assert.NotEqual(before.Address, entry.AssetAddress);
            }
            seen[toy] = (level, entry.AssetAddress);
        }
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void A_careless_player_loses_from_the_third_level_on(int level, bool wins)
    {
        using var game = new RunningGame();
        game.GoTo(level);

        Assert.Equal(wins, new BoardPlayer(game.App, game.Context, isCareless: true).Play());
    }

    // Its two screws are tapped quickly: when the program ends, one has gone and the other still turns.
    [Fact]
    public void A_present_is_given_once_whenever_the_program_ends_and_however_often_the_level_is_tried()
    {
        // A using variable can't be assigned again, and Kill gives another game, hence the Dispose
        // at the end.
        var game = new RunningGame();
        game.GoTo(9);
        game.App.Run(3f);
        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        var piece = Assert.Single(Presents(game));
        // The screws that hold the piece with the present; once both are out, it falls.
        var screws = game.Context.LevelArea!.FindAllHoles().FindAll(hole => hole.Object.GetInParents<Game.Pian>(includeInactive: true) == piece);
        var finger = new BoardPlayer(game.App, game.Context);
        finger.Tap(screws[0]);
        game.App.Run(0.07f);
        finger.Tap(screws[1]);
        game.Await(() => screws[0].IsHoleEmpty);
        game.App.Run(0.05f);
        // Pins the moment of the kill: the second screw is still on its way out and the piece
        // hasn't come loose, so nothing was given yet.
        Assert.Equal((true, EPianState.kNormal), (screws[1].IsScrewTaking, piece.PianState));

        game = game.Kill(seed: 2);
        game.App.Run(4f);
        // The new game has to finish what the taps began, and pay the 10 coins exactly once.
        Assert.Equal(coins + 10, GameData.Instance.GetPropCount(EPropType.kGold));

        game.Levels.Over(false);
        game.AwaitBoard();
        Assert.Equal("mushroom", game.Context.LevelArea!.Object.Name);
        // The lost level comes again, but its present must neither be offered nor be seen a second
        // time.
        Assert.Empty(Presents(game));
        Assert.DoesNotContain(game.Context.LevelArea.Pians, static piece => piece._present is { IsActive: true });
        Assert.Empty(game.Faults);
        game.Dispose();

        static IEnumerable<Game.Pian> Presents(RunningGame game) => game.Context.LevelArea!.Pians.Where(static piece => piece.DropReward != null);
    }

    [Fact]
    public void A_hole_behind_a_video_is_not_free_before_it_and_open_until_the_level_ends()
    {
        var game = new RunningGame();
        game.GoTo(29);
        game.App.Run(3f);
        var player = new BoardPlayer(game.App, game.Context, isCareless: true);
        // Careless moves fill the row until a single hole is free. The second after each move lets
        // the screw land before the holes are counted again.
        while (Row.FindEmptyCount() > 1)
        {
            player.Move();
            game.App.Run(1f);
        }
        Assert.True(Row._addHoleNode!.IsActiveSelf, "Nothing warns of the last free hole.");

        var extra = Assert.Single(Row.HoleList, static hole => hole.IsHoleLocked);
        Assert.True(new Finger(game.App, new(1)).TryTap(extra._btnRV));
        game.Await(() => !extra.IsHoleLocked);
        game = game.Kill(seed: 2);
        // Five holes and the one from the video, which has to outlast the kill.
        Assert.Equal(6, Row.FindUnlockCount());

        game.Levels.Over(false);
        game.AwaitBoard();
        // The level has ended with a loss, so the extra hole is locked again.
        Assert.Equal(5, Row.FindUnlockCount());
        Assert.Empty(game.Faults);
        game.Dispose();
    }

    /// <summary>
    /// Looked up at each use, since the row of a killed game is not that of the next.
    /// </summary>
    static HoleQueue Row => Desktop.Instance!.HoleQueue;

    static IEnumerable<string> BentPieces(LevelArea area, BoardPlan plan)
    {
        foreach (var plate in area.Pians)
        {
            var (place, rotation) = (plate.Transform.LocalPosition, plate.Transform.LocalRotation);
            // Takes the nearest piece of the plan, adding a turn to the distance. Abs is needed
            // because a quaternion and its negative are the same rotation. A turn of 15° adds (1 -
            // cos 7.5°) * 20 = 0.17 and passes, one of 20° adds 0.30 and is told.
            var distance = plan.Pieces.Min(piece => Vector3.Distance(piece.Middle, place) + (1 - MathF.Abs(Quaternion.Dot(piece.Rotation, rotation))) * 20);
            if (distance > 0.25f)
                yield return $"{plan.Name}: piece at {place:0.0} is off by {distance:0.0}";
        }
    }

    static bool WinsWithin(RunningGame game, int tries)
    {
        for (var i = 0; i < tries; i++)
        {
            var hasWon = new BoardPlayer(game.App, game.Context).Play();
            // Waits after a loss too, so that the next try, or the caller after a win, finds a
            // board ready.
            game.AwaitBoard();
            if (hasWon == true)
                return true;
        }
        return false;
    }
}
