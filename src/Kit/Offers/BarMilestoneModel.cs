/*
 * Pairs a threshold in points with its rewards, wrapped once on construction.
 */
namespace Kit;

public sealed class BarMilestoneModel(int points, IEnumerable<ConfigReward> rewards)
{
    public int Points => points;
    public IReadOnlyList<RewardModel> Rewards { get; } = [.. rewards.Select(reward => new RewardModel(reward))];
}
