/*
 * Finds funnel models by their id, in memory.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed class FunnelRepository
{
    readonly Dictionary<string, FunnelModel> _funnels = [];

    /// <summary>The first of an id stays.</summary>
    public void Add(string id, FunnelModel model) => QvoExtensions.TrySafeAdd(_funnels, id, model);

    /// <summary>
    /// A null id is looked up as an empty one, because a dictionary throws on a null key.
    /// </summary>
    public bool TryGet(string? id, [NotNullWhen(true)] out FunnelModel? funnel) => _funnels.TryGetValue(id ?? "", out funnel);
}
