namespace Game;

/// <summary>Where features leave rewards until their popup shows them. It outlives the program.</summary>
public interface IRewardRegistry
{
    RewardRegistryEntry? Get(string id);
    bool HasEntry(string id);

    /// <summary>The ids of the entries that a feature has left, the oldest first.</summary>
    IReadOnlyList<string> GetIdsOf(string theme);

    /// <summary>Takes the place of an entry with the same id.</summary>
    void Register(string id, RewardRegistryEntry entry);

    void Unregister(string id);
}
