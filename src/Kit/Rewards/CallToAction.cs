using Newtonsoft.Json;

namespace Kit;

/// <summary>One reward of a claim.</summary>
public sealed class CallToAction
{
    public const string AMOUNT = "amount";
    public const string DESCRIPTION = "description";

    /// <summary>Given instead to whoever owns the reward already.</summary>
    [JsonProperty("alternativeReward")] public CallToAction? AlternativeReward { get; set; }

    /// <summary>Their order matters: the first is the amount.</summary>
    [JsonProperty("parameters")] public Dictionary<string, object?>? Parameters { get; set; }

    [JsonProperty("id")] public string? Id { get; set; }
    [JsonProperty("sprite")] public string? Sprite { get; set; }
    [JsonProperty("type")] public string? Type { get; set; }
}
