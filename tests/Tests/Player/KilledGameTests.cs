/*
 * Kills a game in a process of its own at random moments, and compares what it has stored with a
 * game played undisturbed. Play starts the process and learns from its output how far it came,
 * StateAfterKill opens the folder it left, and StateAfter takes the same steps anew. Sixteen games
 * run in four rows, each with its own folder and each row with its own seed.
 */
using System.Diagnostics;
using Bench;
using Game;

namespace Tests.Player;

public sealed class KilledGameTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("killed-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task A_game_killed_at_any_moment_has_all_that_was_earned_and_nothing_by_halves()
    {
        var config = Path.Combine(_folder, "config.db");
        using (TestApp.New())
            File.Copy(TestPlayer.OpenConfig(Path.Combine(_folder, "config")), config);

        await Task.WhenAll(Enumerable.Range(0, 4).Select(row => Task.Run(() =>
        {
            var random = new Random(row);
            for (var i = 0; i < 4; i++)
            {
                var folder = Path.Combine(_folder, $"{row}-{i}");
                var steps = Play(folder, config, random.Next(30));
                // The last step may have been stored without a word of it.
                Assert.Contains(StateAfterKill(folder), new[] { StateAfter(steps), StateAfter(steps + 1) });
            }
        })));
    }

    /// <summary>Returns how many steps the game has told of before it was killed.</summary>
    static int Play(string folder, string config, int milliseconds)
    {
        using var game = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Bench"), ["play", folder, config])
        {
            RedirectStandardOutput = true,
        })!;
        var output = game.StandardOutput.BaseStream;
        var step = new byte[4];
        // The first step is awaited before the clock runs, so the kill never falls into the start
        // and there is at least one step.
        output.ReadExactly(step);
        var killer = Task.Run(async () =>
        {
            await Task.Delay(milliseconds);
            game.Kill();
        });
        var next = new byte[4];
        // Keeps the latest number until the stream ends. A number cut off by the kill gives fewer
        // than 4 bytes and is dropped.
        while (output.ReadAtLeast(next, 4, throwOnEndOfStream: false) == 4)
            next.CopyTo(step, 0);
        killer.Wait();
        game.WaitForExit();
        // Steps count from 0, so a last word of 6 means 7 steps.
        return BitConverter.ToInt32(step) + 1;
    }

    static string StateAfterKill(string folder)
    {
        using var player = new TestPlayer(folder);
        Assert.Empty(player.Errors);
        return State();
    }

    static string StateAfter(int steps)
    {
        using var player = new TestPlayer();
        for (var step = 0; step < steps; step++)
            EndlessPlayer.TakeStep(step);
        player.ComeBack();
        return State();
    }

    /// <summary>
    /// As one text, so that a failed comparison shows all of both states.
    /// </summary>
    static string State()
    {
        var data = TestPlayer.Data;
        var counts = Enum.GetValues<EPropType>().Select(data.GetPropCount);
        return $"level {data.CurId}, {string.Join(' ', counts)}, {string.Join(' ', data.GetLevelInfos())}, {string.Join(' ', data.LevelConfigIds)}";
    }
}
