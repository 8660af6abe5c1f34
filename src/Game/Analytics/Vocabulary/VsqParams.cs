/*
 * Holds keys for the values of an event as compile-time constants, without any logic. The report
 * methods of VsqAnalyticsMgr write keys such as "triggered_by" and "offer_duration" as literals,
 * so a spelling changed here doesn't reach them.
 */
namespace Game;

/// <summary>The names of the values that analytics events carry.</summary>
public static class VsqParams
{
    /// <summary>
    /// A const is copied into the assembly that uses it, so a changed spelling takes effect there
    /// only after that assembly is built again.
    /// </summary>
    public const string TRIGGERED_BY = "triggered_by";
    public const string UI_NAME = "ui_name";
    public const string SCREEN_TYPE = "screen_type";
    public const string SOURCE = "source";
    public const string PREVIOUS_SCREEN = "previous_screen";
    public const string OFFER_DURATION = "offer_duration";
    public const string OFFER_TIMELEFT = "offer_timeleft";
    public const string EVENT_DURATION = "event_duration";
    public const string EVENT_TIMELEFT = "event_timeleft";
    public const string ENTITY_SOURCE = "entity_source";
    public const string LEVEL_DIFFICULTY = "level_difficulty";
    public const string TARGETS = "targets";
    public const string TARGETS_REMAIN = "targets_remain";
    public const string TARGETS_REMAIN_IN_REVIVE = "targets_remain_in_revive";
    public const string MOVES = "moves";
    public const string DURATION = "duration";
    public const string TOTAL_BOOSTER_USED = "total_booster_used";
    public const string BOOSTERS_JSON = "boosters_json";
    public const string REVIVE = "revive";
    public const string FAIL_REASON = "fail_reason";
    public const string OBSTACLES = "obstacles";
    public const string OBSTACLES_REMAIN = "obstacles_remain";
    public const string LEVEL_MODEL = "level_model";
}
