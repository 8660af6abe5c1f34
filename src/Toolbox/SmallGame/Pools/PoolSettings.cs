namespace Toolbox;

/// <summary>What a pool is made of, and how it grows.</summary>
public sealed record PoolSettings
{
    public string Name { get; init; } = "";
    public Pool.PoolType Type { get; init; }

    /// <summary>What a single pool copies.</summary>
    public SceneObject? SinglePoolPrefab { get; init; }

    /// <summary>What a multi pool copies, each as often as its weight says.</summary>
    public Pool.MultiPoolPrefab[] MultiPoolPrefabsList { get; init; } = [];

    /// <summary>How many copies of each template there are from the start.</summary>
    public int Size { get; init; }

    /// <summary>Makes more when all are in use.</summary>
    public bool AutoSizeIncrement { get; init; }

    /// <summary>Where the copies are kept.</summary>
    public Transform? ObjectsContainer { get; init; }

    /// <summary>Shares what the locked weights leave of 100 percent among the others, the first ones getting the rest.</summary>
    public PoolSettings RecalculateWeights()
    {
        var open = MultiPoolPrefabsList.Count(static item => !item.IsWeightLocked);
        if (open == 0)
            return this;
        var locked = MultiPoolPrefabsList.Where(static item => item.IsWeightLocked).Sum(static item => item.Weight);
        var (share, rest) = Math.DivRem(Math.Max(0, 100 - locked), open);
        return this with
        {
            MultiPoolPrefabsList = [.. MultiPoolPrefabsList.Select(item => item.IsWeightLocked ? item : item with { Weight = share + (rest-- > 0 ? 1 : 0) })],
        };
    }
}
