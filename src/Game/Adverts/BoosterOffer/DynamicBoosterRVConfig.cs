using Newtonsoft.Json;

namespace Game;

/// <summary>When a level offers a booster for a video, and which.</summary>
public sealed record DynamicBoosterRVConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; init; }

    /// <summary>From the start of a level to its first offer.</summary>
    [JsonProperty("seconds_before_activation")] public int SecondsBeforeActivation { get; init; } = 30;

    [JsonProperty("offer_duration_seconds")] public int OfferDurationSeconds { get; init; } = 10;

    /// <summary>From the end of an offer to the next one.</summary>
    [JsonProperty("cooldown_seconds")] public int CooldownSeconds { get; init; } = 200;

    [JsonProperty("booster_selection_weights")] public IReadOnlyList<BoosterSelectionWeights> BoosterSelectionWeights { get; init; } = [];
}

/// <summary>A booster that may be offered, and how often among the others.</summary>
public sealed record BoosterSelectionWeights
{
    [JsonProperty("booster_type")] public string BoosterType { get; init; } = "";
    [JsonProperty("weight")] public int Weight { get; init; }

    [JsonIgnore] public EPropType PropType =>
        PropTerms.Boosters.FirstOrDefault(booster => booster.OfferName == BoosterType)?.Type ?? EPropType.kRemoveBlock;
}
