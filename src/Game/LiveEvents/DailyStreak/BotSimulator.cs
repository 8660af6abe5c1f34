namespace Game;

/// <summary>The others who take part: drawn when a run begins, and fewer with each milestone.</summary>
static class BotSimulator
{
    /// <returns>How many get to each milestone, the first one first.</returns>
    public static IReadOnlyList<int> Simulate(StreakConfig config, Random random)
    {
        var others = Math.Max(0, config.ParticipantsAmount - 1);
        var left = others;
        var counts = new int[config.MilestonesAmount];
        for (var i = 0; i < counts.Length; i++)
            counts[i] = left = Math.Min(left, (int)Math.Round(DrawShare(config.GetReachRate(i + 1), random) * others, MidpointRounding.AwayFromZero));
        return counts;
    }

    static double DrawShare(MilestoneReachRange? range, Random random) =>
        range == null ? 1 : Math.Clamp(random.NextDouble() * (range.Max - range.Min) + range.Min, 0, 1);
}
