using Newtonsoft.Json;

namespace Game;

/// <summary>A rule of the level list: from this share of the screws on, hard boxes come with these chances.</summary>
public sealed class DynamicRuleConfig
{
    [JsonProperty("progressionFactor")]
    public float ProgressionPercentage { get; set; }

    /// <summary>One chance for each box drawn under the rule.</summary>
    [JsonProperty("probabilityToGetHardBox")]
    public float[]? ProbabilityToGetHardBox { get; set; }

    [JsonIgnore]
    public int BoxCount => ProbabilityToGetHardBox?.Length ?? 0;
}
