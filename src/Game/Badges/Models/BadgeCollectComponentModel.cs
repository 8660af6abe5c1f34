namespace Game;

/// <summary>Collected things that fly out of the badge, or into it.</summary>
/// <param name="propType">The name of a kind of booster or currency: its picture flies, and its counter is the goal.</param>
/// <param name="isReversed">They fly into the badge.</param>
public sealed class BadgeCollectComponentModel(string propType, int amount, bool isReversed) : BadgeComponentModel
{
    /// <summary>Told the place at the flight's other end, in the world; null for the counter of the kind.</summary>
    public event Action<Vector3?>? StartCollect;

    public event Action? CollectionCompleted;

    public string PropType { get; } = propType;
    public int Amount { get; } = amount;
    public bool IsReversed { get; } = isReversed;

    public void FireStartColect(Vector3? targetPosition = null) => StartCollect?.Invoke(targetPosition);
    public void FireCollectionCompleted() => CollectionCompleted?.Invoke();
}
