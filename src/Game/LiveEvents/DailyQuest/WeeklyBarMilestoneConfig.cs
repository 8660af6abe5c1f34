using Newtonsoft.Json;

namespace Game;

/// <summary>A chest on the bar of the week.</summary>
public sealed record WeeklyBarMilestoneConfig
{
    [JsonProperty("tickets_required")] public int TicketsRequired { get; init; }

    /// <summary>Where the chest's template lies.</summary>
    [JsonProperty("chest_address")] public string ChestAddress { get; init; } = "";

    [JsonProperty("rewards")] public IReadOnlyList<RewardModel> Rewards { get; init; } = [];
}
