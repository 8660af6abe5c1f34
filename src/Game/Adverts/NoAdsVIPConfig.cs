using Newtonsoft.Json;

namespace Game;

/// <summary>The membership without adverts: who is offered it, how long it lasts and how many videos it saves a day.</summary>
public sealed record NoAdsVIPConfig
{
    [JsonProperty("minActiveLevel")] public int MinActiveLevel { get; init; } = 9999;
    [JsonProperty("rvCapPerDay")] public int SkipsPerDay { get; init; } = 10;

    /// <summary>Nobody pays for no day at all.</summary>
    [JsonProperty("amountOfDays")] public int Days { get; init => field = value < 1 ? field : value; } = 7;
}
