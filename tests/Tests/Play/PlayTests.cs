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
            using var game = new RunningGame();
            if (stretch[0].Index > 0)
                game.GoTo(stretch[0].Index + 1);
            foreach (var (_, board) in stretch)
            {
                Assert.Equal(board.Name, game.Context.LevelArea!.Object.Name);
                Assert.True(WinsWithin(game, MostTries), $"Nobody can win the {board.Name}.");
            }
            Assert.Empty(game.Faults);
        });

    [Fact]
    public void Without_the_server_later_levels_are_played_on_the_boards_of_the_first_ones()
    {
        using var game = new RunningGame();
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
                Assert.InRange(level - before.Level, 25, int.MaxValue);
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

    static IEnumerable<string> BentPieces(LevelArea area, BoardPlan plan)
    {
        foreach (var plate in area.Pians)
        {
            var (place, rotation) = (plate.Transform.LocalPosition, plate.Transform.LocalRotation);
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
            game.AwaitBoard();
            if (hasWon == true)
                return true;
        }
        return false;
    }
}
