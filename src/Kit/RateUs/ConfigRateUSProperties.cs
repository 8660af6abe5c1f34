using Newtonsoft.Json;

namespace Kit;

public sealed record ConfigRateUSProperties
{
    [JsonProperty("events")] public ConfigRateUSEvent?[]? RateUsEvents { get; init; }
}

/// <summary>One way of asking for a rating.</summary>
public sealed record ConfigRateUSEvent : BaseConfigEvent
{
    /// <summary>From so many stars on the player is sent to the store.</summary>
    [JsonProperty("passThreshold")] public int PassThreshold { get; init; } = RateUSModel.DEFAULT_PASS_THRESHOLD;

    [JsonProperty("ctaText")] public string? CtaText { get; init; } = "Rate us!";

    /// <summary>What follows from fewer stars: "external" nothing, "block" that nobody asks again, "cooldown" a pause.</summary>
    [JsonProperty("negativeRatingBehavior")] public string? NegativeRatingBehavior { get; init; } = "external";

    /// <summary>What the pause is counted in: "level" or "level_complete"; anything else means seconds.</summary>
    [JsonProperty("cooldownMetric")] public string? CooldownMetric { get; init; } = "level";

    /// <summary>None below 1.</summary>
    [JsonProperty("cooldownInterval")] public int CooldownInterval { get; init; } = 4;

    [JsonProperty("postRateTitle")] public string? PostRateTitle { get; init; } = "Thanks!";
    [JsonProperty("postRateBody")] public string? PostRateBody { get; init; } = "We appreciate your feedback.";

    /// <summary>Whether the kit asks by itself when the player has come to a level, or the game when it begins one.</summary>
    [JsonProperty("autoShowOnLevelChange")] public bool AutoShowOnLevelChange { get; init; } = true;

    [JsonProperty("minLevel")] public int MinLevel { get; init; }
}
