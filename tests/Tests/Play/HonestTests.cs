/*
 * Lets seeded players go through the game and fails with their reports. Play returns an empty text
 * when all went well, which is what Check asserts. A player without a single win fails too, as a
 * run that got nowhere would prove little.
 */
using System.Collections.Concurrent;

namespace Tests;

public class HonestTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(9)]
    public void The_game_keeps_what_it_promises(int seed) => Check(Play(seed, moves: 300));

    /// <summary>./test -method "*Many_players*" -explicit only; SEED=100 begins with another one, COUNT=50 are more, MOVES=3000 play for days.</summary>
    [Fact(Explicit = true)]
    public void Many_players_get_what_they_were_promised()
    {
        var (first, moves) = (ReadNumber("SEED", 1), ReadNumber("MOVES", 1000));
        var reports = new ConcurrentQueue<string>();
        // The upper end is exclusive: SEED=100 and COUNT=50 play 100 to 149. Up to four run at
        // once, hence the concurrent queue.
        Parallel.For(first, first + ReadNumber("COUNT", 10), new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed => reports.Enqueue(Play(seed, moves)));
        Check(string.Join('\n', reports.Where(static report => report.Length > 0)));
    }

    static void Check(string report) => Assert.True(report.Length == 0, report);

    static string Play(int seed, int moves)
    {
        using var player = new HonestPlayer(seed);
        player.Play(moves);
        return player.Faults.Count > 0 ? $"Seed {seed}: {player.Report}" : player.Wins > 0 ? "" : $"Seed {seed} has won nothing.";
    }

    static int ReadNumber(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out var number) ? number : usual;
}
