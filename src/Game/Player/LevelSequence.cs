using Runtime;

namespace Game;

/// <summary>
/// Which row of the level table each main level has: first all rows in their order, then the ordinary ones again and
/// again, shuffled anew each time.
/// </summary>
static class LevelSequence
{
    const int BaseId = 10000;

    /// <summary>So many levels before the sequence ends it gets longer.</summary>
    const int Ahead = 6;

    /// <summary>No player comes this far. A damaged level number doesn't fill the memory.</summary>
    public const int Longest = 100_000;

    /// <summary>Levels beyond the sequence begin it anew. A row that has left the table is replaced by one that is there.</summary>
    public static int IdOf(int[] sequence, int level, int tableSize)
    {
        var index = Math.Max(level - 1, 0);
        if (sequence.Length == 0)
            return BaseId + index + 1;
        var row = sequence[index % sequence.Length] - BaseId;
        if (row > tableSize && tableSize > 0)
            row = (row - tableSize - 1) % Math.Max(tableSize - 1, 1) + 2;
        return BaseId + row;
    }

    /// <summary>Puts rows that are new in the table before the shuffled part, where the player will still come to them.</summary>
    public static int[] AddNew(int[] sequence, IReadOnlyList<LevelDefine> table, int level)
    {
        var place = Math.Max(level - 1, 0);
        if (place >= sequence.Length)
            return sequence;
        var known = sequence.ToHashSet();
        int[] added = [.. table.Skip(1).Reverse().TakeWhile(row => !known.Contains(row.Id)).Select(row => row.Id).Reverse()];
        if (added.Length == 0)
            return sequence;
        while (place < sequence.Length && Array.IndexOf(sequence, sequence[place]) == place)
            place++;
        return [.. sequence[..place], .. added, .. sequence[place..]];
    }

    public static int[] Extend(int[] sequence, IReadOnlyList<LevelDefine> table, int level)
    {
        if (level < sequence.Length - Ahead)
            return sequence;
        var ordinary = table.Skip(1).Where(row => row.LevelType == 0).Select(row => row.Id).ToArray();
        if (ordinary.Length == 0 || sequence.Length >= Longest)
            return sequence;
        var longer = new List<int>(sequence);
        while (level >= longer.Count - Ahead && longer.Count < Longest)
        {
            GameUtil.Shuffle(ordinary);
            longer.AddRange(ordinary);
        }
        return [.. longer];
    }
}
