namespace Tests;

public class HonestTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void The_game_keeps_what_it_promises(int seed) => Play(seed, moves: 400);

    /// <summary>./test -method "*Many_players*" -explicit only -showLiveOutput; SEED=100 begins with other ones, COUNT=50 are more.</summary>
    [Fact(Explicit = true)]
    public void Many_players_get_what_they_were_promised()
    {
        var first = ReadNumber("SEED", 1);
        Parallel.For(first, first + ReadNumber("COUNT", 10), new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed =>
        {
            using var player = new HonestPlayer(seed);
            player.Play(ReadNumber("MOVES", 1000));
            Console.WriteLine($"{seed}: {player.Wins} wins. {player.Report}");
        });
    }

    static void Play(int seed, int moves)
    {
        using var player = new HonestPlayer(seed);
        player.Play(moves);
        Assert.True(player.Faults.Count == 0, $"Seed {seed}: {player.Report}");
        Assert.InRange(player.Wins, 1, int.MaxValue);
    }

    static int ReadNumber(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out var number) ? number : usual;
}
