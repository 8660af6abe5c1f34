using Newtonsoft.Json;
using Services;

namespace Kit;

public sealed record ConfigOffers
{
    [JsonProperty("events")] public ConfigOffer[]? Offers { get; set; } = [];
}

/// <summary>A window with bundles to buy, and how they follow each other.</summary>
[Indivisible]
public sealed record ConfigOffer : BaseConfigEvent
{
    [JsonProperty("lockBundlesInSequence")] public bool LockBundlesInSequence { get; init; }
    [JsonProperty("showBuyAllButton")] public bool ShowBuyAllButton { get; init; }

    /// <summary>When the last bundle is used up, the first comes again.</summary>
    [JsonProperty("autoRepeatBundles")] public bool AutoRepeatBundles { get; init; }
    [JsonProperty("progressBar")] public ConfigOfferProgressBar? ProgressBar { get; init; } = new();
    [JsonProperty("badgeId")] public string BadgeId { get; init; } = "";

    /// <summary>The bundle whose price buys all the others.</summary>
    [JsonProperty("buyAllBundle")] public string BuyAllBundle { get; init; } = "";
    [JsonProperty("purchaseBundleIds")] public string[]? PurchaseBundleIds { get; init; } = [];
    [JsonProperty("backgroundIds")] public string[]? BackgroundIds { get; init; } = [];
    [JsonProperty("autoCloseAfterPurchase")] public bool AutoCloseAfterPurchase { get; init; }
    [JsonProperty("showClaimsProgress")] public bool ShowClaimsProgress { get; init; }

    /// <summary>Keeps the offer as the player has seen it, whatever the settings say later. Without it, the funnel decides.</summary>
    [JsonProperty("stickyOfferEnabled")] public bool? StickyOfferEnabled { get; init; }

    /// <summary>A longer offer shows no time.</summary>
    [JsonProperty("maxDurationDays")] public int MaxDurationDays { get; init; } = 30;
    [JsonProperty("claimedType")] public EClaimedType ClaimedType { get; init; }

    [JsonProperty("placementId")] internal string _placementId = "";
    [JsonProperty("placement_id")] internal string _placementIdOld = "";

    /// <summary>By which the publisher knows the videos of this offer.</summary>
    [JsonIgnore] public string PlacementId => string.IsNullOrEmpty(_placementId) ? _placementIdOld : _placementId;
}

public sealed record ConfigOfferProgressBar
{
    [JsonProperty("enabled")] public bool Enabled { get; init; }

    /// <summary>By ascending points.</summary>
    [JsonProperty("milestones")] public ConfigOfferProgressBarMilestone[] Milestones { get; init; } = [];
    [JsonProperty("pointsKey")] public string PointsKey { get; init; } = "";
}

public sealed record ConfigOfferProgressBarMilestone
{
    [JsonProperty("rewards")] public ConfigReward[] Rewards { get; init; } = [];
    [JsonProperty("points")] public int Points { get; init; }
}
