using Services;

namespace Kit;

/// <summary>The player has what an earlier run sold them and still owed. No window says so any more, and the offer may be gone.</summary>
/// <param name="Rewards">None while the price has to be paid more often.</param>
/// <param name="Containers">Of the game, in which it was sold.</param>
public sealed record OwedGoodsGivenEvent(PaidPurchase Purchase, IReadOnlyList<RewardModel> Rewards, IReadOnlyCollection<string> Containers);
