namespace Game;

/// <summary>Chooses another level for one whose board hasn't come: always the same, and a different one for its neighbours.</summary>
public sealed class LevelFallbackSelector
{
    const int Neighbours = 5;

    /// <summary>Their boards come with the game.</summary>
    internal static IEnumerable<int> All => Enumerable.Range(2, 18);

    public int GetFallback(int targetLevel)
    {
        var index = targetLevel - 1;
        // A seeded Random draws the same numbers in every version and on every machine.
        var random = new Random(unchecked((index / Neighbours * 73856093) ^ (index / 20 * 19349663)));
        return All.OrderBy(_ => random.Next()).ElementAt(index % Neighbours);
    }
}
