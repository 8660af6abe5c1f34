using Newtonsoft.Json;

namespace Game;

/// <summary>How an opponent races.</summary>
public sealed record Bot
{
    /// <summary>What it is drawn from. With 1 it finishes in the race's time, with less it doesn't.</summary>
    [JsonProperty("maxEffort")] public float MaxEffort { get; init; }
    [JsonProperty("minEffort")] public float MinEffort { get; init; }

    /// <summary>Above 0 it is slow at first and fast late, below 0 the other way round.</summary>
    [JsonProperty("functionModifier")] public float FunctionModifier { get; init; }
}
