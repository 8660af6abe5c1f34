namespace Game;

/// <summary>The places of the interface where flying things land, by a key. Of several with one key the latest counts.</summary>
sealed class LandingTargets<TKey> where TKey : notnull
{
    readonly Dictionary<TKey, List<Transform>> _targets = [];

    public void Add(TKey key, Transform target)
    {
        if (!_targets.TryGetValue(key, out var targets))
            _targets[key] = targets = [];
        if (!targets.Contains(target))
            targets.Add(target);
    }

    public void Remove(TKey key, Transform target) => _targets.GetValueOrDefault(key)?.Remove(target);

    public void Remove(TKey key) => _targets.Remove(key);

    public IEnumerable<TKey> KeysOf(Transform target) => _targets.Where(entry => entry.Value.Contains(target)).Select(entry => entry.Key);

    /// <summary>The latest that can be seen.</summary>
    public Transform? FindShown(TKey key) =>
        _targets.GetValueOrDefault(key)?.FindLast(static target => target.Exists() && target.Object.IsActive);

    /// <summary>The latest that can be seen, or else one that is hidden at the moment.</summary>
    public Transform? Find(TKey key) =>
        FindShown(key) ?? _targets.GetValueOrDefault(key)?.FindLast(static target => target.Exists());
}
