/*
 * Holds rewards by id in one stored record; changes are made in place in its dictionary, so each
 * must be followed by a save.
 */
using Runtime;

namespace Game;

public sealed class RewardRegistry : IRewardRegistry
{
    const string SaveKey = "reward_registry";

    readonly StoredRecord<OrderedDictionary<string, RewardRegistryEntry>> _stored = new(SaveKey, static () => []);

    OrderedDictionary<string, RewardRegistryEntry> Entries => _stored.Value;

    public RewardRegistryEntry? Get(string id) => Entries.GetValueOrDefault(id);

    public bool HasEntry(string id) => Entries.ContainsKey(id);

    public IReadOnlyList<string> GetIdsOf(string theme) => [.. Entries.Where(entry => entry.Value.Theme == theme).Select(static entry => entry.Key)];

    public void Register(string id, RewardRegistryEntry entry)
    {
        // A known id keeps its old position, so GetIdsOf still lists it by its first registration.
        Entries[id] = entry;
        _stored.Save();
    }

    public void Unregister(string id)
    {
        // An unknown id changes nothing, so nothing is saved.
        if (Entries.Remove(id))
            _stored.Save();
    }
}
