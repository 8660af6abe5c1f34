using Newtonsoft.Json;

namespace Game;

/// <summary>The offer that stands in the window after a lost level.</summary>
public sealed record ReviveOfferConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; init; }

    /// <summary>Buying it brings the player back into the level.</summary>
    [JsonProperty("reviveOnPurchase")] public bool ReviveOnPurchase { get; init; } = true;

    /// <summary>How it looks where a box brings the player back, and where the broom does.</summary>
    [JsonProperty("boxViewType")] public string? BoxViewType { get; init; }
    [JsonProperty("broomViewType")] public string? BroomViewType { get; init; }
}
