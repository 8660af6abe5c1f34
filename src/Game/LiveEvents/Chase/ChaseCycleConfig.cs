/*
 * Holds a cycle's milestones and, through Init, turns their single needs into running totals. Init
 * must come first, because TotalCurrencyNeededForComplete reads the last milestone's total.
 */
using Newtonsoft.Json;

namespace Game;

/// <summary>A row of pinatas. Once all of them are broken, the next row follows.</summary>
public sealed record ChaseCycleConfig
{
    public int cycleNumber { get; init; }
    public IReadOnlyList<MileStoneConfig> milestones { get; set; } = [];

    [JsonIgnore] public int TotalCurrencyNeededForComplete => milestones.LastOrDefault()?.TotalCurrencyNeededForReward ?? 0;

    /// <summary>The coins in them.</summary>
    [JsonIgnore] public int TotalHCRewards => milestones.Sum(static milestone => milestone.TotalHCRewards);

    internal void Init(bool sort)
    {
        // Of milestones that share a number, the first is kept.
        var sound = milestones.DistinctBy(static milestone => milestone.milestoneNumber);
        milestones = [.. sort ? sound.OrderBy(static milestone => milestone.milestoneNumber) : sound];
        var needed = 0;
        // Needs of 10, 20 and 30 become totals of 10, 30 and 60; adding as long and capping keeps
        // the sum from overflowing.
        foreach (var milestone in milestones)
            milestone.TotalCurrencyNeededForReward = needed = (int)Math.Min(int.MaxValue, (long)needed + milestone.eventCurrencyNeeded);
    }
}
