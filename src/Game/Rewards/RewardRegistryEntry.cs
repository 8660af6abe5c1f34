namespace Game;

/// <summary>Rewards that the player has earned and not yet seen.</summary>
/// <param name="Theme">Of the feature that they come from.</param>
/// <param name="Flags">Marks by which that feature knows them again.</param>
public sealed record RewardRegistryEntry(string Theme, IReadOnlyList<RewardModel> Rewards, IReadOnlyList<string> Flags);
