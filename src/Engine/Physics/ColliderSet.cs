/*
 * Keeps colliders in a list without a fixed order, in which each one knows its own index, so
 * adding and removing need no search. Questions walk the whole list, drop what the layer mask or
 * the reach of the probe rules out, and only then ask the probe for an exact hit.
 */
namespace Engine;

/// <summary>The enabled colliders, and the search among them.</summary>
sealed class ColliderSet
{
    readonly List<Collider> _colliders = [];

    public List<Collider> All => _colliders;

    public void Add(Collider collider)
    {
        collider.Slot = _colliders.Count;
        _colliders.Add(collider);
    }

    /// <summary>
    /// The last collider moves into the freed slot: taking slot 1 out of four puts slot 3 there.
    /// The collider must be in the list, since its slot is used unchecked.
    /// </summary>
    public void Remove(Collider collider)
    {
        var last = _colliders[^1];
        _colliders[collider.Slot] = last;
        last.Slot = collider.Slot;
        _colliders.RemoveAt(_colliders.Count - 1);
    }

    public bool Nearest<T>(in T probe, int mask, out PhysicsHit nearest) where T : struct, IProbe
    {
        nearest = default;
        var reach = probe.Reach;
        for (var i = 0; i < _colliders.Count; i++)
        {
            if (!MayMeet(_colliders[i], reach, mask) || !probe.Hits(_colliders[i], out var hit))
                continue;
            // A default hit has no collider, which marks that nothing was found yet. At equal
            // distances the earlier one in the list stays.
            if (nearest.Collider == null || hit.Distance < nearest.Distance)
                nearest = hit;
        }
        return nearest.Collider != null;
    }

    public int AllHits<T>(in T probe, int mask, List<PhysicsHit> hits) where T : struct, IProbe
    {
        hits.Clear();
        var reach = probe.Reach;
        for (var i = 0; i < _colliders.Count; i++)
            if (MayMeet(_colliders[i], reach, mask) && probe.Hits(_colliders[i], out var hit))
                hits.Add(hit);
        // The sort isn't stable, so hits at equal distances come in no set order.
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        return hits.Count;
    }

    /// <summary>Adds where everything in reach is.</summary>
    public void AddPlaces(in Bounds reach, int mask, ref HashCode places)
    {
        for (var i = 0; i < _colliders.Count; i++)
            if (MayMeet(_colliders[i], reach, mask))
                places.Add(_colliders[i].WorldBounds);
    }

    /// <summary>
    /// Layer 3 passes with mask 8, as 8 &gt;&gt; 3 &amp; 1 is 1; mask -1 lets all layers through.
    /// </summary>
    static bool MayMeet(Collider collider, in Bounds reach, int mask) =>
        (mask >> collider.Object.Layer & 1) != 0 && collider.WorldBounds.Overlaps(reach);
}
