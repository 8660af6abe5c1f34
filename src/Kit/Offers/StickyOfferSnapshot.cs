using Newtonsoft.Json;

namespace Kit;

/// <summary>An offer as the player has seen it, with its bundles.</summary>
public sealed record StickyOfferSnapshot
{
    public string OfferId { get; init; } = "";
    public string FunnelId { get; init; } = "";
    public DateTime PinnedAtUtc { get; init; }

    /// <summary>When the run is over in which the player has seen it; the default date when nobody knows.</summary>
    public DateTime EndsAtUtc { get; init; }
    public string OfferJson { get; init; } = "";
    public string OfferSaveJson { get; init; } = "";
    public Dictionary<string, string> BundlesJson { get; init; } = [];
}

public sealed class StickyOffersSave : ISave
{
    [JsonProperty("snapshots")] public List<StickyOfferSnapshot> Snapshots { get; set; } = [];
}
