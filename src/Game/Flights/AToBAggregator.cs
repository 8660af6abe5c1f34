using System.Diagnostics.CodeAnalysis;
using Toolbox;

namespace Game;

/// <summary>
/// Where collected things fly to, by the key of what is collected, and the news that one has landed there.
/// <code>
/// if (aggregator.TryGetTargetById(key, out var counter))
///     flight.Play(thing, from, counter.Position, 1f, () => aggregator.FireAToBCompleted(key));
/// </code>
/// </summary>
public sealed class AToBAggregator
{
    readonly LandingTargets<string> _targets = new();

    /// <summary>Something has landed at the targets of this key.</summary>
    public event Action<string>? AToBCompleted;

    /// <summary>Takes the place of an earlier target with the same key, until it goes itself.</summary>
    public void RegisterTarget(string id, Transform target) => _targets.Add(id, target);

    /// <summary>Forgets whatever stands under the key.</summary>
    public void UnregisterTarget(string id) => _targets.Remove(id);

    /// <summary>Forgets this target only; another with the same key goes on.</summary>
    public void UnregisterTarget(string id, Transform target) => _targets.Remove(id, target);

    public Transform? GetTargetById(string id) => _targets.Find(id);

    /// <summary>The same, unless something lies over it.</summary>
    public Transform? GetSeenTarget(string id) =>
        GetTargetById(id) is { } target && target.Object.GetInParents<LandingEffect>() is { Transform: RectTransform counter } && TouchDispatcher.IsReachable(counter)
            ? target : null;

    public bool TryGetTargetById(string id, [NotNullWhen(true)] out Transform? target) => (target = GetTargetById(id)) != null;

    public bool HadTarget(string id) => GetTargetById(id) != null;

    public void FireAToBCompleted(string id) => App.Current.Journal.Tell(AToBCompleted, listener => listener(id));

    /// <summary>For those who know where they have landed, and not what for.</summary>
    public void FireAToBCompleted(Transform target)
    {
        foreach (var id in _targets.KeysOf(target).ToArray())
            FireAToBCompleted(id);
    }
}
