using Newtonsoft.Json;

namespace Game;

/// <summary>A reward by its key, as live features and remote configuration name it.</summary>
public sealed record RewardModel(
    [property: JsonProperty("reward_key")] string Key, [property: JsonProperty("reward_amount")] int Amount);
