namespace Game;

/// <summary>A pinata that can be broken now.</summary>
/// <param name="index">Its place in the cycle, from 0.</param>
/// <param name="rewards">What falls out of it.</param>
public sealed record RewardableMilestone(int index, MileStoneConfig milestone, IReadOnlyList<RewardData> rewards);
