/*
 * Turns the state of one chase run into dictionaries for the analytics: two events that are sent
 * at once, for a begun cycle and a broken pinata, and a summary handed back to the caller. Nothing
 * is kept here; values are read from the run at the time of the call, so the run must hold its new
 * state before. Figures for the whole event add the current cycle to the configured totals of the
 * earlier ones, which thus count as complete.
 */
using System.Globalization;

namespace Game;

/// <summary>The chase event in the words of the analytics.</summary>
sealed class ChaseReport(RuntimeChase chase)
{
    ChaseEventConfig Event => chase.EventConfig;
    ChaseCycleConfig? Cycle => chase.GetCurrentCycleConfig();
    /// <summary>
    /// The index counts from 0, so it equals the number of cycles that lie behind: at 2 the first
    /// two are taken, at 0 none, and sums over them are 0.
    /// </summary>
    IEnumerable<ChaseCycleConfig> EarlierCycles => Event.cycles.Take(chase.CycleIndex);
    IEnumerable<MileStoneConfig> AllPinatas => Event.cycles.SelectMany(static cycle => cycle.milestones);

    /// <summary>
    /// Needs a current cycle with at least one pinata; the first is reported as the goal.
    /// </summary>
    public void TellCycleStarted() =>
        VsqAnalyticsMgr.Instance.ReportPinataCycleStarted(Describe("pinata_cycle_started", 0, Cycle!.milestones[0], isCycleCompleted: false));

    /// <param name="number">Of a pinata of this cycle.</param>
    public void TellBroken(int number)
    {
        if (Cycle?.milestones is not { } milestones || milestones.FirstOrDefault(milestone => milestone.milestoneNumber == number) is not { } broken)
            return;
        // The position in the list counts, not the pinata's own number: with one pinata before it,
        // 1 + 1 = 2.
        var place = milestones.TakeWhile(milestone => milestone != broken).Count() + 1;
        VsqAnalyticsMgr.Instance.ReportPinataBroken(Describe("pinata_broken", place, broken, chase.IsCycleMilestoneRewarded()));
    }

    public Dictionary<string, object?> Summarize()
    {
        chase.FindNextMilestoneNeedCurrency(out var index, out _);
        // An index outside the list gives null, and the three values about the next pinata become
        // 0.
        var next = Cycle?.milestones.ElementAtOrDefault(index);
        return new()
        {
            ["pinata_event_id"] = chase.EventId,
            ["segment"] = Event.SegmentId,
            ["current_cycle"] = chase.CycleIndex + 1,
            ["current_cycle_pinatas_broken"] = index,
            ["current_cycle_pinatas_target"] = Cycle?.milestones.Count ?? 0,
            ["current_pinata_collectibles_collected"] = CollectedFor(next),
            ["current_pinata_collectibles_target"] = next?.eventCurrencyNeeded ?? 0,
            ["current_pinata_hc_reward"] = next?.TotalHCRewards ?? 0,
            ["total_event_pinatas_broken"] = index + EarlierCycles.Sum(static cycle => cycle.milestones.Count),
            ["total_event_pinatas_target"] = AllPinatas.Count(),
        };
    }

    /// <summary>
    /// The pinata's collected things are measured from where its own share begins: with 20 of its
    /// own and 30 in total, 25 collected give 25 - (30 - 20) = 15, and 5 give 0. Nothing caps the
    /// value at the target.
    /// </summary>
    Dictionary<string, object?> Describe(string eventName, int brokenCount, MileStoneConfig pinata, bool isCycleCompleted) => new()
    {
        ["event_name"] = eventName,
        ["pinata_event_id"] = chase.EventId,
        ["pinata_event_start_time"] = Write(chase.UtcStartDate),
        ["pinata_event_end_time"] = Write(chase.UtcEndDate),
        ["segment"] = Event.SegmentId,
        ["current_cycle"] = chase.CycleIndex + 1,
        ["total_event_cycles"] = Event.cycles.Count,
        ["current_cycle_pinatas_broken"] = brokenCount,
        ["current_cycle_pinatas_target"] = Cycle?.milestones.Count ?? 0,
        ["current_pinata_collectibles_target"] = pinata.eventCurrencyNeeded,
        ["current_pinata_collectibles_collected"] = CollectedFor(pinata),
        ["current_cycle_collectibles_target"] = Cycle?.TotalCurrencyNeededForComplete ?? 0,
        ["current_cycle_collectibles_collected"] = chase.GetChaseBooster(),
        ["total_event_collectibles_target"] = AllPinatas.Sum(static milestone => milestone.eventCurrencyNeeded),
        ["total_event_collectibles_collected"] = chase.GetChaseBooster() + EarlierCycles.Sum(static cycle => cycle.TotalCurrencyNeededForComplete),
        ["is_cycle_completed"] = isCycleCompleted,
        ["total_event_pinatas_broken"] = brokenCount + EarlierCycles.Sum(static cycle => cycle.milestones.Count),
        ["total_event_pinatas_target"] = AllPinatas.Count(),
        ["current_pinata_hc_reward"] = pinata.TotalHCRewards,
        ["current_cycle_hc_rewards"] = Cycle?.TotalHCRewards ?? 0,
        ["total_event_hc_rewards"] = Event.TotalHCRewards,
        ["pinata_event_collectibles_targets"] = ForEachPinata(static pinata => pinata.eventCurrencyNeeded),
        ["pinata_event_rewards"] = ForEachPinata(SumRewards),
    };

    static string Write(DateTimeOffset date) => date.ToString("yyyy-MM-dd H:mm", CultureInfo.InvariantCulture);

    /// <summary>What was collected since the pinata before it.</summary>
    int CollectedFor(MileStoneConfig? pinata) =>
        pinata == null ? 0 : Math.Max(0, chase.GetChaseBooster() - (pinata.TotalCurrencyNeededForReward - pinata.eventCurrencyNeeded));

    /// <summary>
    /// Cycle numbers must be unique in the event, and pinata numbers in their cycle, since
    /// ToDictionary throws on a repeated key.
    /// </summary>
    string ForEachPinata<T>(Func<MileStoneConfig, T> describe) => AnalyticsExtensions.ConvertToJson(Event.cycles.ToDictionary(
        static cycle => Name("cycle", cycle.cycleNumber),
        cycle => cycle.milestones.ToDictionary(static pinata => Name("pinata", pinata.milestoneNumber), describe)));

    static string Name(string kind, int number) => string.Create(CultureInfo.InvariantCulture, $"{kind}_{number}");

    /// <summary>
    /// Rewards without a report key are left out. Grouping allows a pinata to hold the same key
    /// twice: 50 and 30 under "hc" become 80.
    /// </summary>
    static Dictionary<string, int> SumRewards(MileStoneConfig pinata) => pinata.rewards
        .Select(static reward => (Key: reward.ConvertToReportKey(), reward.amount))
        .Where(static reward => reward.Key != null)
        .GroupBy(static reward => reward.Key!, static reward => reward.amount)
        .ToDictionary(static group => group.Key, static group => group.Sum());
}
