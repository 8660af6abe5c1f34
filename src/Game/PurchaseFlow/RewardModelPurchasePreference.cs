using Newtonsoft.Json;

namespace Game;

/// <summary>What the studio gives for choosing the provider outside the store.</summary>
sealed record RewardModelPurchasePreference([property: JsonProperty("rewards")] IReadOnlyList<RewardModel>? Rewards);
