/*
 * Builds the figures about the stamp card that go to the analytics, in two sets from the same
 * StampManager. Summarize makes the short set and reads BoxesStamp without a check, so the card
 * must have its settings by then. Describe makes the full set, adding dates, completion and a
 * listing of each cycle, and copes with a card that has none. Both take the event's stamp target
 * from TotalStamps.
 */
namespace Game;

/// <summary>The stamp card as the analytics know it.</summary>
static class StampReport
{
    const string Coins = "hc";

    /// <summary>For the statistics that go with every event.</summary>
    public static IReadOnlyDictionary<string, object> Summarize(StampManager card) => new Dictionary<string, object>
    {
        ["stamp_card_event_id"] = card.CurrentEventId,
        ["stamp_card_segment"] = card.BoxesStamp!.SegmentId,
        ["current_cycle"] = card.CurrentCircle,
        ["current_cycle_stamps_collected"] = card.CurrentNum,
        ["current_cycle_stamps_target"] = card.GetCurrentTotalStamp(),
        ["current_cycle_reward_type"] = Coins,
        ["current_cycle_reward_amount"] = card.GetCurrentRewardNum(),
        ["total_event_stamps_collected"] = card.GetTotalStampCollected(),
        ["total_event_stamps_target"] = TotalStamps(card),
    };

    /// <summary>For an event of the card's own; empty when there is no card.</summary>
    public static IReadOnlyDictionary<string, object?> Describe(StampManager card, string eventName)
    {
        // Has to come first, since TotalStamps and the values below read the settings unchecked.
        if (card.BoxesStamp is not { } settings)
            return new Dictionary<string, object?>();
        var cycles = settings.ConfigurableValues;
        return new Dictionary<string, object?>
        {
            ["event_name"] = eventName,
            ["stamp_card_event_id"] = card.CurrentEventId,
            ["stamp_card_event_start_time"] = settings.StartDate,
            ["stamp_card_event_end_time"] = settings.EndDate,
            ["stamp_card_segment"] = settings.SegmentId,
            ["current_cycle"] = card.CurrentCircle,
            ["total_event_cycles"] = cycles.Cycles,
            ["current_cycle_stamps_collected"] = card.CurrentNum,
            ["current_cycle_stamps_target"] = card.GetCurrentTotalStamp(),
            ["current_cycle_reward_type"] = Coins,
            ["current_cycle_reward_amount"] = card.GetCurrentRewardNum(),
            ["is_cycle_completed"] = card.CurrentNum >= card.GetCurrentTotalStamp(),
            ["total_event_stamps_collected"] = card.GetTotalStampCollected(),
            ["total_event_stamps_target"] = TotalStamps(card),
            ["total_event_hc_rewards"] = cycles.CoinRewardsPerCycle.Take(cycles.Cycles).Sum(),
            ["stamp_card_event_targets"] = ByCycle(cycles.StampsPerCycle, static stamps => stamps),
            ["stamp_card_event_rewards"] = ByCycle(cycles.CoinRewardsPerCycle, static coins => new Dictionary<string, object> { ["reward_type"] = Coins, ["reward_amount"] = coins }),
        };

        // Writes a list as JSON, its keys counted from 1 and cut at the number of cycles in play:
        // values 5, 8, 10 with two cycles give cycle_1 as 5 and cycle_2 as 8. A shorter list just
        // gives fewer keys.
        string ByCycle<T>(IReadOnlyList<int> values, Func<int, T> write) =>
            AnalyticsExtensions.ConvertToJson(values.Take(cycles.Cycles).Select((value, i) => (i, value)).ToDictionary(cycle => $"cycle_{cycle.i + 1}", cycle => write(cycle.value)));
    }

    /// <summary>
    /// Entries beyond the number of cycles don't count: 5, 8, 10 with two cycles make 13.
    /// </summary>
    static int TotalStamps(StampManager card) => card.BoxesStamp!.ConfigurableValues is var cycles ? cycles.StampsPerCycle.Take(cycles.Cycles).Sum() : 0;
}
