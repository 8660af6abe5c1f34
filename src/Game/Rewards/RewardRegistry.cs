using Runtime;

namespace Game;

public sealed class RewardRegistry : IRewardRegistry
{
    const string SaveKey = "reward_registry";

    readonly OrderedDictionary<string, RewardRegistryEntry> _entries = SavedRecord.Load(SaveKey, static () => new OrderedDictionary<string, RewardRegistryEntry>());

    public RewardRegistryEntry? Get(string id) => _entries.GetValueOrDefault(id);

    public bool HasEntry(string id) => _entries.ContainsKey(id);

    public IReadOnlyList<string> GetIdsOf(string theme) => [.. _entries.Where(entry => entry.Value.Theme == theme).Select(static entry => entry.Key)];

    public void Register(string id, RewardRegistryEntry entry)
    {
        _entries[id] = entry;
        Save();
    }

    public void Unregister(string id)
    {
        if (_entries.Remove(id))
            Save();
    }

    void Save() => SavedRecord.Save(SaveKey, _entries);
}
