/*
 * Reports the use of features, opened reminders, finished weekly tasks and the progress of live
 * events. The values of an event are put into a dictionary and handed to ReportCustomEvent, which
 * guards the call so that the game goes on if a report fails. Reports of live events first pass
 * through ReportEvent, which drops those with an empty description and adds further values to a
 * copy of the rest.
 */
using System.Globalization;
using Runtime;

namespace Game;

public sealed partial class VsqAnalyticsMgr
{
    /// <summary>
    /// Goes out as total_sparks_weekly beside the stars collected so far; a fixed total that isn't
    /// computed from the tasks.
    /// </summary>
    const int StarsOfWeek = 100;

    /// <summary>The player opened a feature.</summary>
    public void FeatureEngagement(string triggeredBy, string featureName) => ReportCustomEvent("feature_engagement", new Dictionary<string, object?>
    {
        ["triggered_by"] = triggeredBy,
        ["feature_name"] = featureName,
    });

    /// <summary>A reminder brought the player back into the game.</summary>
    public void ReportNotificationOpened(string id, string type, string name, string description)
    {
        Log.Info($"Notification opened : {id} -> {name}");
        ReportCustomEvent("app_opened", new Dictionary<string, object?>
        {
            ["triggered_by"] = "notification",
            ["notification_id"] = id,
            ["notification_type"] = type,
            ["notification_name"] = name,
            ["notification_description"] = description,
        });
    }

    /// <summary>A task of the week is done.</summary>
    /// <param name="stars">All that the player has earned this week.</param>
    /// <param name="week">The week as JSON.</param>
    public void WeeklyMissionEnd(WeeklyDefine task, int stars, string week) => ReportCustomEvent("mission_end", new Dictionary<string, object?>
    {
        ["mission_name"] = string.Format(CultureInfo.InvariantCulture, task.Des, task.Value),
        ["mission_type"] = "weekly",
        ["type"] = NameOf((EWeeklyTaskType)task.Type),
        ["target_value_x"] = task.Value,
        ["mission_spark"] = task.Reward,
        ["total_sparks_weekly"] = StarsOfWeek,
        ["sparks_collected"] = stars,
        ["feature_metadata"] = week,
    });

    // An event describes itself; without a description there is nothing to report.

    public void ReportPinataCycleStarted(IReadOnlyDictionary<string, object?> parameters) => ReportEvent("pinata_cycle_started", parameters);
    public void ReportPinataBroken(IReadOnlyDictionary<string, object?> parameters) => ReportEvent("pinata_broken", parameters);

    public void ReportStampStarted(IReadOnlyDictionary<string, object?> card) => ReportEvent("stamp_card_cycle_started", card);
    /// <summary>
    /// The source is added to the card's own values and replaces an entry of that name, should the
    /// card have one.
    /// </summary>
    public void ReportStampCollected(IReadOnlyDictionary<string, object?> card, string source) => ReportEvent("stamp_collected", card, ("source", source));

    /// <summary>
    /// The milestone's key differs between the two reports: level_progress_bars_started here,
    /// level_progress_bars_completed at the end.
    /// </summary>
    public void ReportLevelProgressBarStarted(IReadOnlyDictionary<string, object?> bar, int milestone) =>
        ReportEvent("level_progress_bar_started", bar, ("level_progress_bars_started", milestone));

    public void ReportLevelProgressBarCompleted(IReadOnlyDictionary<string, object?> bar, int milestone) =>
        ReportEvent("level_progress_bar_completed", bar, ("level_progress_bars_completed", milestone));

    void ReportEvent(string name, IReadOnlyDictionary<string, object?> description, params ReadOnlySpan<(string Name, object Value)> more)
    {
        // The extra values alone don't make an event: with an empty description they are dropped
        // too.
        if (description.Count == 0)
            return;
        // Copied because more values are written into it; the caller's description stays as it
        // was.
        var values = new Dictionary<string, object?>(description);
        // The indexer lets an extra value win over one of the same name, where Add would throw.
        foreach (var (key, value) in more)
            values[key] = value;
        ReportCustomEvent(name, values);
    }

    /// <summary>
    /// Several kinds share a name: adding a hole, removing a block, cleaning and refreshing screws
    /// all become booster_use. A kind that isn't listed gives an empty type, and the event is sent
    /// all the same.
    /// </summary>
    static string NameOf(EWeeklyTaskType type) => type switch
    {
        EWeeklyTaskType.kUseContinue => "revive",
        EWeeklyTaskType.kUseAddHole or EWeeklyTaskType.kUseRemoveBlock or EWeeklyTaskType.kUseCleanScrews or EWeeklyTaskType.kUseRefreshScrews => "booster_use",
        EWeeklyTaskType.kContinueLogin => "login",
        EWeeklyTaskType.kOnlineTime => "online",
        EWeeklyTaskType.kRemoveBox => "boxes",
        EWeeklyTaskType.kCompleteLevel => "level_complete",
        _ => "",
    };
}
