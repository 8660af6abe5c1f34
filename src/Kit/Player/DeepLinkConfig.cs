using Newtonsoft.Json;

namespace Kit;

/// <summary>How links to friends are made. What is empty keeps its usual value.</summary>
public sealed record DeepLinkConfig
{
    /// <summary>The template of the links.</summary>
    [JsonProperty("smartLinkId")] public string? SmartLinkId { get; init; }
    [JsonProperty("smartLinkDomain")] public string? SmartLinkDomain { get; init; }

    /// <summary>By this the system knows which program opens a link.</summary>
    [JsonProperty("urlScheme")] public string? UrlScheme { get; init; }
    [JsonProperty("campaignSource")] public string? CampaignSource { get; init; }
    [JsonProperty("campaignName")] public string? CampaignName { get; init; }
}
