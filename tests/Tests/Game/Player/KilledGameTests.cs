/*
 * Kills a playing program at various moments and checks that its stored state equals the state
 * after a whole number of steps. KilledProgram plays in a folder of its own, StateAfterKill opens
 * that folder, and StateAfter plays the same steps without a kill for comparison. Both states are
 * turned into text by State, so that they compare by value.
 */
using Bench;
using Game;

namespace Tests;

public sealed class KilledGameTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("killed-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task A_game_killed_at_any_moment_has_all_that_was_earned_and_nothing_by_halves()
    {
        var config = Path.Combine(_folder, "config.db");
        // OpenConfig also opens the database it writes, so the killed programs get a copy.
        using (TestApp.New())
            File.Copy(TestPlayer.OpenConfig(Path.Combine(_folder, "config")), config);

        await Task.WhenAll(Enumerable.Range(0, 4).Select(row => Task.Run(() =>
        {
            // The row is the seed, so each run of the test draws the same numbers.
            var random = new Random(row);
            for (var i = 0; i < 4; i++)
            {
                var folder = Path.Combine(_folder, $"{row}-{i}");
                // If Run returns 6, steps is 7: the state must be that after steps 0 to 6, or that
                // after step 7 as well.
                var steps = KilledProgram.Run(random.Next(30), "play", folder, config) + 1;
                // The last step may have been stored without a word of it.
                Assert.Contains(StateAfterKill(folder), new[] { StateAfter(steps), StateAfter(steps + 1) });
            }
        })));
    }

    static string StateAfterKill(string folder)
    {
        // Disposing this player deletes the folder, so the state after a kill can be read just
        // once.
        using var player = new TestPlayer(folder);
        Assert.Empty(player.Errors);
        return State();
    }

    static string StateAfter(int steps)
    {
        using var player = new TestPlayer();
        for (var step = 0; step < steps; step++)
            EndlessPlayer.TakeStep(step);
        // The restart makes the compared state pass through storage too, as the killed one did.
        player.ComeBack();
        return State();
    }

    static string State()
    {
        var data = TestPlayer.Data;
        var counts = Enum.GetValues<EPropType>().Select(data.GetPropCount);
        return $"level {data.CurId}, {string.Join(' ', counts)}, {string.Join(' ', data.GetLevelInfos())}, {string.Join(' ', data.LevelConfigIds)}";
    }
}
