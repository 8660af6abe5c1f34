/*
 * Maps one JSON object of a level list; an absent key leaves its property at the default.
 */
using Newtonsoft.Json;

namespace Game;

/// <summary>One level of a level list.</summary>
public sealed class LevelListEntry
{
    [JsonProperty("assetAddress")]
    public string AssetAddress { get; set; } = "";

    [JsonProperty("imageAddress")]
    public string IconAddress { get; set; } = "";

    /// <summary>
    /// Null means that the list gives no number, which differs from 0.
    /// </summary>
    [JsonProperty("colors")]
    public int? Colors { get; set; }

    [JsonProperty("boxCount")]
    public int? StartBoxCount { get; set; }

    [JsonProperty("dynamicRules")]
    public List<DynamicRuleConfig>? DynamicRules { get; set; }
}
