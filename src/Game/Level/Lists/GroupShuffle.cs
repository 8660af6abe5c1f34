namespace Game;

/// <summary>Reorders a list in blocks, the same way every time.</summary>
public static class GroupShuffle
{
    /// <summary>
    /// Cuts the items into groups of this size and shuffles the groups; within a group they keep their order.
    /// A seed always gives the same order, so nobody has to store it.
    /// </summary>
    public static List<T> ShuffleInGroups<T>(IReadOnlyList<T> items, int groupSize, int seed)
    {
        ArgumentNullException.ThrowIfNull(items);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(groupSize);
        var groups = items.Chunk(groupSize).ToArray();
        // A seeded Random draws the same numbers in every version and on every machine.
        var random = new Random(seed);
        for (var left = groups.Length; left > 1;)
        {
            var drawn = random.Next(left--);
            (groups[left], groups[drawn]) = (groups[drawn], groups[left]);
        }
        return [.. groups.SelectMany(group => group)];
    }
}
