using Newtonsoft.Json;

namespace Game;

/// <summary>One of the numbers of tokens that a level may carry, and how often it does.</summary>
public sealed record DecorationEventCurrencySpawnWeight
{
    [JsonProperty("value")] public int AmountToSpawn { get; init => field = Math.Max(0, value); }
    [JsonProperty("weight")] public int Weight { get; init => field = Math.Max(0, value); }
}
