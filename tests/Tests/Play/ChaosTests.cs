/*
 * Drives the game with seeded random play and fails when the player has recorded any fault. Play
 * and Wander differ only in the action they hand to Check, which builds a ChaosPlayer from the
 * seed, runs the action and puts seed and level into the failure message. The theories run a few
 * fixed cases, the explicit facts go over many levels.
 */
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
        // Times 1000 keeps games apart: SEED=5 plays level 24 with seed 5024, which SEED=6 doesn't
        // reach while levels stay below 1000.
        var seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1", null) * 1000;
        if (int.TryParse(Environment.GetEnvironmentVariable("LEVEL"), out var only))
            Play(seed + only, only);
        else
            for (var level = 2; level <= Road.Boards.Count; level++)
                Play(seed + level, level);
    }

    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 60)]
    public void Whatever_a_player_taps_the_game_goes_on(int seed, int level) => Wander(seed, level, taps: 150);

    /// <summary>./test -method "*Chaos_in_the_whole_game*" -explicit only; SEED=5 wanders elsewhere.</summary>
    [Fact(Explicit = true)]
    public void Chaos_in_the_whole_game()
    {
        var seed = int.Parse(Environment.GetEnvironmentVariable("SEED") ?? "1", null) * 1000;
        for (var level = 3; level <= 120; level += 9)
            Wander(seed + level, level, taps: 1000);
    }

    static void Play(int seed, int level) => Check(seed, level, player => player.Play(level));

    static void Wander(int seed, int level, int taps) => Check(seed, level, player => player.Wander(level, taps));

    static void Check(int seed, int level, Action<ChaosPlayer> play)
    {
        using var player = new ChaosPlayer(seed);
        play(player);
        Assert.True(player.Faults.Count == 0, $"Seed {seed}, level {level}: {string.Join('\n', player.Faults)}");
    }
}
