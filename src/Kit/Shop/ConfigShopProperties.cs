using Newtonsoft.Json;
using Services;

namespace Kit;

public sealed record ConfigShopProperties
{
    [JsonProperty("events")] public ConfigShopLayoutVariant?[]? ShopLayoutVariants { get; init; } = [];
}

/// <summary>A whole shop; the first one that runs is open.</summary>
[Essential]
public sealed record ConfigShopLayoutVariant : BaseConfigEvent
{
    [JsonProperty("layoutId")] public string LayoutId { get; init; } = "";
    [JsonProperty("showRestorePurchases")] public bool ShouldShowRestorePurchases { get; init; } = true;
    [JsonProperty("indicatorLogicType")] public EIndicatorLogicType IndicatorLogicType { get; init; } = EIndicatorLogicType.Always;
    [JsonProperty("sections")] public ConfigShopLayoutSection[] Sections { get; init; } = [];
}

/// <summary>Offers below a headline. Others join them that name the section themselves.</summary>
public sealed record ConfigShopLayoutSection
{
    [JsonProperty("sectionId")] public string SectionId { get; init; } = "";
    [JsonProperty("titleKey")] public string TitleKey { get; init; } = "";
    [JsonProperty("offers")] public ConfigShopOffer[] Offers { get; init; } = [];
}

public sealed record ConfigShopOffer
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>The last part of the address of its template.</summary>
    [JsonProperty("viewType")] public string ViewType { get; init; } = "card";
}
