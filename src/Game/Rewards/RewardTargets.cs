namespace Game;

/// <summary>The places of the interface to which rewards fly, by what they are.</summary>
sealed class RewardTargets
{
    readonly Dictionary<ERewardType, List<Transform>> _targets = [];

    public void Add(ERewardType type, Transform target)
    {
        if (!_targets.TryGetValue(type, out var targets))
            _targets[type] = targets = [];
        if (!targets.Contains(target))
            targets.Add(target);
    }

    public void Remove(ERewardType type, Transform target) => _targets.GetValueOrDefault(type)?.Remove(target);

    public Transform? Find(ERewardType type) =>
        _targets.GetValueOrDefault(type)?.FindLast(target => target.Exists() && target.Object.IsActive);
}
