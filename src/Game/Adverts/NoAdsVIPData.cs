using Newtonsoft.Json;

namespace Game;

/// <summary>The player's membership as it is stored.</summary>
sealed class NoAdsVIPData
{
    [JsonProperty("rvSkipsForDay")] public int SkipsToday { get; set; }
    [JsonProperty("curRVSkipLevel")] public int SkipLevel { get; set; }
    [JsonProperty("rvSkipsForLevel")] public int SkipsInLevel { get; set; }

    /// <summary>The day on which the skips are counted.</summary>
    [JsonProperty("vipSkipDate")] public string SkipDate { get; set; } = "";

    /// <summary>In Unix milliseconds.</summary>
    [JsonProperty("vipEndTimestamp")] public long End { get; set; }
    [JsonProperty("vipTotalOfDays")] public int TotalDays { get; set; }
}
