/*
 * Settings of the funnels as they stand in JSON. FunnelModel reads one ConfigFunnel, treats
 * missing events or schedule as empty, and hands each segment with the funnel's ScheduleMode to a
 * FunnelScheduleSegmentModel.
 */
using Newtonsoft.Json;
using Services;

namespace Kit;

public sealed record ConfigFunnels
{
    [JsonProperty("funnels")] public ConfigFunnel?[]? Funnels { get; init; } = [];
}

/// <summary>Events that follow each other, and how often the player may claim in them. A limit of -1 is none.</summary>
[Indivisible]
public sealed record ConfigFunnel
{
    [JsonProperty("maxClaims")] public int? MaxClaims { get; init; }
    [JsonProperty("totalMaxClaims")] public int TotalMaxClaims { get; init; } = -1;
    /// <summary>
    /// Must not be null or empty, or the constructor of FunnelModel throws; the save keys of the
    /// funnel and its segments are built from it.
    /// </summary>
    [JsonProperty("funnelId")] public string? FunnelId { get; init; } = "";
    [JsonProperty("endTime")] public DateTime? EndTime { get; init; }
    [JsonProperty("events")] public string[]? Events { get; init; } = [];
    [JsonProperty("schedule")] public ConfigFunnelScheduleSegment[]? Schedule { get; init; } = [];
    [JsonProperty("scheduleMode")] public EFunnelScheduleMode ScheduleMode { get; init; }
    [JsonProperty("stickyOffersEnabled")] public bool StickyOffersEnabled { get; init; } = true;
}

public sealed record ConfigFunnelScheduleSegment
{
    /// <summary>
    /// Belongs to the segment, while the moment of EndTime no longer does.
    /// </summary>
    [JsonProperty("startTime")] public DateTime StartTime { get; init; }
    [JsonProperty("endTime")] public DateTime EndTime { get; init; }
    [JsonProperty("maxClaims")] public int MaxClaims { get; init; } = -1;
}
