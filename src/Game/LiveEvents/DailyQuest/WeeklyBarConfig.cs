using Newtonsoft.Json;

namespace Game;

/// <summary>The bar that the tickets of a week fill.</summary>
public sealed record WeeklyBarConfig
{
    const int Week = 7, Century = 36_500;

    /// <summary>In days. A century is as good as forever; much more would lead out of the calendar.</summary>
    [JsonProperty("refresh_interval_days")] public int RefreshInterval { get; init => field = value >= 1 ? Math.Min(value, Century) : Week; } = Week;

    /// <summary>The minutes between two weeks without quests, for who plays at that moment.</summary>
    [JsonProperty("cooldown")] public int Cooldown { get; init => field = Math.Max(0, value); } = 60;

    /// <summary>By ascending tickets.</summary>
    [JsonProperty("milestone")] public IReadOnlyList<WeeklyBarMilestoneConfig> Milestones { get; init; } = [];

    /// <summary>With them the bar is full.</summary>
    public int MaxTickets => Milestones is [.., var last] ? last.TicketsRequired : 0;
}
