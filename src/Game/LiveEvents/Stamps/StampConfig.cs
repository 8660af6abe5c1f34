using System.Globalization;
using Newtonsoft.Json;

namespace Game;

/// <summary>The settings of the stamp card.</summary>
public sealed record StampConfig
{
    [JsonProperty] public BoxesStampCardFeatureData? BoxesStampCardFeature { get; init; }
}

/// <summary>A card with some cycles. Each has its own places for stamps, and pays when they are full.</summary>
public sealed record BoxesStampCardFeatureData
{
    public const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    [JsonProperty] public bool Enabled { get; init; }

    /// <summary>Without one, the card is named after its first day.</summary>
    [JsonProperty("EventId")] public string GivenId { get; init; } = "";

    /// <summary>The group of players for whom it was planned.</summary>
    [JsonProperty] public string SegmentId { get; init; } = "";

    /// <summary>By the player's own clock, like <see cref="EndDate"/>.</summary>
    [JsonProperty] public string StartDate { get; init; } = "";
    [JsonProperty] public string EndDate { get; init; } = "";

    /// <summary>From this level on; 0 for everybody.</summary>
    [JsonProperty] public int UnlockLevel { get; init; }

    [JsonProperty] public ConfigurableValuesData ConfigurableValues { get; init; } = new();

    [JsonIgnore] public string EventId => GivenId == "" ? $"{StartDate.Split(' ')[0].Replace('-', '_')}_box_stamp_card_valentine" : GivenId;

    /// <summary>Both ends at the first of all days when one of them can't be read.</summary>
    public (DateTime Start, DateTime End) ReadDates() =>
        DateTime.TryParseExact(StartDate, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var start)
        && DateTime.TryParseExact(EndDate, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var end)
            ? (start, end) : default;
}

public sealed record ConfigurableValuesData
{
    [JsonProperty] public int NumberOfCycles { get; init; }
    [JsonProperty] public IReadOnlyList<int> StampsPerCycle { get; init; } = [];
    [JsonProperty] public IReadOnlyList<int> CoinRewardsPerCycle { get; init; } = [];

    /// <summary>Those for which everything is said.</summary>
    [JsonIgnore] public int Cycles => Math.Max(0, Math.Min(NumberOfCycles, Math.Min(StampsPerCycle.Count, CoinRewardsPerCycle.Count)));
}
