/*
 * Carries news of daily rewards as plain records without behaviour. Broadcaster looks receivers up
 * by the exact type of the record, so one that is added for DailyEvent itself hears none of these.
 */
namespace Kit;

/// <summary>What is told of rewards for coming back each day.</summary>
public abstract record DailyEvent;

public sealed record DailyRewardPopupOpenedEvent(DailyRewardPopupOpenedEvent.TriggeredBy TriggeredByValue) : DailyEvent
{
    /// <summary>
    /// The nested enum takes the name TriggeredBy, so the record's property needs another:
    /// TriggeredByValue.
    /// </summary>
    public enum TriggeredBy { AppOpen, Widget }
}

/// <summary>
/// Records compare Actions by the list's own Equals, which for arrays and ordinary lists means the
/// same object, not the same contents.
/// </summary>
public sealed record DailyRewardClaimedEvent(DailyRewardClaimedEvent.Source SourceValue, string ItemName, IReadOnlyList<CallToAction> Actions) : DailyEvent
{
    public enum Source { DailyReward, DailyRewardbar }
}

public sealed record DailyRewardStreakChangedEvent(int WeeklyStreak, int CalendarStreak) : DailyEvent;

public sealed record DailyRewardTotalStreakEvent(int WeeklyTotalStreak, int CalendarTotalStreak, bool IsShowTimer) : DailyEvent;

/// <summary>
/// Shares its source enum with DailyRewardClaimedEvent, so a change there reaches this record too.
/// </summary>
public sealed record DailyRewardMultiplierWithAd(
    DailyRewardClaimedEvent.Source Source, string UiName, string PlacementId, IReadOnlyList<CallToAction> Actions, int Multiplier) : DailyEvent;

public sealed record DailyClaimParamsChangedEvent(DateTime LastClaimDate, int CurrentGenericStreak, int MaxGenericStreak) : DailyEvent;
