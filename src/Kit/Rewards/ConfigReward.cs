using System.Globalization;
using Newtonsoft.Json;

namespace Kit;

/// <summary>A reward as the settings describe it.</summary>
public sealed record ConfigReward
{
    public const string REWARD_TYPE_KEY = "rewardType";
    public const string ICON_ID_KEY = "iconId";

    [JsonProperty(REWARD_TYPE_KEY)] public string RewardType { get; set; } = "";
    [JsonProperty(ICON_ID_KEY)] public string IconId { get; set; } = "";
    [JsonProperty("titleId")] public string TitleId { get; set; } = "";
    [JsonProperty("descriptionId")] public string DescriptionId { get; set; } = "";
    [JsonProperty("arguments")] public string[] Arguments { get; set; } = [];

    /// <summary>0 when the first argument is no number.</summary>
    public int GetAmount() =>
        Arguments is [var first, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    /// <summary>One that shares nothing with this.</summary>
    public ConfigReward Copy() => this with { Arguments = [.. Arguments ?? []] };
}
