/*
 * Keeps the triggers by id, so that GameTriggerModel can turn the ids of its settings into models.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed class TriggerRepository
{
    readonly Dictionary<string, TriggerModel> _triggers = [];

    /// <summary>The first of an id stays.</summary>
    public void Add(string id, TriggerModel model) => QvoExtensions.TrySafeAdd(_triggers, id, model);

    /// <summary>
    /// A dictionary throws on a null key, so null is looked up as the empty id.
    /// </summary>
    public bool TryGet(string? id, [NotNullWhen(true)] out TriggerModel? trigger) => _triggers.TryGetValue(id ?? "", out trigger);
}
