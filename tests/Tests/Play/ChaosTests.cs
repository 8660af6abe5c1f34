using Content.Boards;

namespace Tests;

public class ChaosTests
{
    [Theory]
    [InlineData(7)]
    [InlineData(12)]
    [InlineData(21)]
    [InlineData(24)]
    public void Whatever_a_player_does_the_level_comes_to_an_end(int level) => Play(seed: level, level);

    /// <summary>./test -method "*Chaos_on_all_boards*" -explicit only; SEED=5 plays other games, LEVEL=24 that board alone.</summary>
    [Fact(Explicit = true)]
    public void Chaos_on_all_boards()
    {
        var seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1", null) * 1000;
        if (int.TryParse(Environment.GetEnvironmentVariable("LEVEL"), out var only))
            Play(seed + only, only);
        else
            for (var level = 2; level <= Road.Boards.Count; level++)
                Play(seed + level, level);
    }

    static void Play(int seed, int level)
    {
        using var player = new ChaosPlayer(seed);
        player.Play(level);
        Assert.True(player.Faults.Count == 0, $"Seed {seed}, level {level}: {string.Join('\n', player.Faults)}");
    }
}
