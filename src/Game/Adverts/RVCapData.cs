using Newtonsoft.Json;

namespace Game;

/// <summary>How many videos a place may offer, until so many levels or hours have passed.</summary>
public sealed record RVCapData
{
    [JsonProperty("enabled")] public bool IsEnabled { get; init; }
    [JsonProperty("rv_name")] public string Placement { get; init; } = "";
    [JsonProperty("limit_type")] public string LimitType { get; init; } = "";
    [JsonProperty("limit_level")] public int Levels { get; init; }
    [JsonProperty("limit_timed")] public float Hours { get; init; }
    [JsonProperty("limit")] public int Limit { get; init; }

    /// <summary>The first level with this limit.</summary>
    [JsonProperty("min_level")] public int MinLevel { get; init; }

    [JsonIgnore] public bool IsLimitLevel => LimitType == "level";
    [JsonIgnore] public bool IsLimitTimed => LimitType == "timed";
}
