using Newtonsoft.Json;

namespace Game;

/// <summary>When the pack of boxes is on sale, and for how much. Dates and times are the player's own.</summary>
public sealed record BoxesSaleConfig
{
    [JsonProperty("enabled")] public bool IsEnabled { get; init; }
    [JsonProperty("schedules")] public IReadOnlyList<SchedulesData> Schedules { get; init; } = [];

    /// <summary>The hours of these days, as HH:mm; all day without one of them.</summary>
    [JsonProperty("eventStartTime")] public string StartTime { get; init; } = "";
    [JsonProperty("eventEndTime")] public string EndTime { get; init; } = "";

    /// <summary>How long one offer stands, as hh:mm; and the minutes until the next.</summary>
    [JsonProperty("timerDuration")] public string Duration { get; init; } = "";
    [JsonProperty("cooldown")] public int CooldownMinutes { get; init; }

    /// <summary>How many packs one offer has.</summary>
    [JsonProperty("availableClaims")] public int Claims { get; init; }

    [JsonProperty("priceConfiguration")] public PriceData Price { get; init; } = new();

    /// <summary>For how long no other pack is sold in the same level, as mm:ss.</summary>
    [JsonProperty("durationOfPurchasedBoxes")] public string PackDuration { get; init; } = "";

    [JsonProperty("enableLevel")] public int FirstLevel { get; init; }
}

/// <summary>Days of a sale, the last one included, as yyyy-MM-dd.</summary>
public sealed record SchedulesData
{
    [JsonProperty("startDate")] public string StartDate { get; init; } = "";
    [JsonProperty("endDate")] public string EndDate { get; init; } = "";
}

/// <summary>A price in coins, and the one before the discount.</summary>
public sealed record PriceData
{
    [JsonProperty("oldPrice")] public int OldPrice { get; init; }

    /// <summary>A price below nothing would pay the player.</summary>
    [JsonProperty("newPrice")] public int NewPrice { get; init => field = Math.Max(0, value); }

    /// <summary>In percent.</summary>
    [JsonProperty("discountValue")] public int DiscountValue { get; init; }
}
