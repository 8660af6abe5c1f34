using Newtonsoft.Json;

namespace Game;

/// <summary>A reward that is sold for tokens.</summary>
public sealed record DecorationEventFallbackItemConfig
{
    [JsonProperty("price")] public int Price { get; init => field = Math.Max(0, value); }
    [JsonProperty("reward")] public RewardModel Reward { get; init; } = new("", 0);
}
