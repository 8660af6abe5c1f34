/*
 * Turns the start and end events of the bus into the custom events gameplay_start and
 * gameplay_end. The constructor subscribes a handler for each and Dispose takes both off again.
 * The events themselves carry little: the rest is read from the two blackboards when a handler
 * runs, not when the level began. The blackboards must therefore still hold the level's values at
 * that moment, and may be reset only afterwards.
 */
namespace Game;

/// <summary>Reports the start and the end of each level.</summary>
public sealed class GameplayFlowEventsProcessor : IDisposable
{
    readonly AnalyticsEventBus _bus;
    readonly CommonAnalyticsBlackboard _common;
    readonly GameplayAnalyticsBlackboard _gameplay;

    public GameplayFlowEventsProcessor(AnalyticsEventBus bus, CommonAnalyticsBlackboard common, GameplayAnalyticsBlackboard gameplay)
    {
        (_bus, _common, _gameplay) = (bus, common, gameplay);
        bus.Subscribe<GameplayStartEvent>(OnGameplayStart);
        bus.Subscribe<GameplayEndEvent>(OnGameplayEnd);
    }

    /// <summary>
    /// Naming a method here makes a new delegate, but delegates with the same target and method are
    /// equal, so it stands for the one the constructor subscribed. A subscription added there needs
    /// its counterpart here.
    /// </summary>
    public void Dispose()
    {
        _bus.Unsubscribe<GameplayStartEvent>(OnGameplayStart);
        _bus.Unsubscribe<GameplayEndEvent>(OnGameplayEnd);
    }

    /// <summary>
    /// The previous screen is whatever LastScreen holds now: "preload" if nothing has set it yet,
    /// an empty text after a Reset.
    /// </summary>
    void OnGameplayStart(GameplayStartEvent record) => VsqAnalyticsMgr.Instance.ReportCustomEvent("gameplay_start", new Dictionary<string, object?>
    {
        [VsqParams.PREVIOUS_SCREEN] = _common.LastScreen,
        [VsqParams.LEVEL_DIFFICULTY] = record.LevelDifficulty,
        [VsqParams.TARGETS] = record.Targets,
    });

    /// <summary>
    /// Targets come from the blackboard's TotalLevelScrews here, while the start takes them from
    /// its event. A win arrives from LevelAnalyticsReporter with an empty FailReason, which is
    /// passed on as it is.
    /// </summary>
    void OnGameplayEnd(GameplayEndEvent record)
    {
        // One call gives both values: the total goes out as rv_cap, the details in caps as
        // rv_cap_json.
        var capTotal = RVCapMgr.Instance.GetCurrentLevelTotalRVCaps(out var caps);
        // Collections are sent as JSON texts. After one revive with 12 screws left, for example,
        // RevivesInfo holds revive_1 with 12.
        VsqAnalyticsMgr.Instance.ReportCustomEvent("gameplay_end", new Dictionary<string, object?>
        {
            [VsqParams.TRIGGERED_BY] = record.TriggeredBy,
            [VsqParams.DURATION] = _gameplay.LevelDuration,
            [VsqParams.TOTAL_BOOSTER_USED] = _gameplay.BoosterUsed,
            [VsqParams.BOOSTERS_JSON] = AnalyticsExtensions.ConvertToJson(_gameplay.UseBooster),
            [VsqParams.REVIVE] = _gameplay.Revive,
            [VsqParams.FAIL_REASON] = record.FailReason,
            [VsqParams.LEVEL_DIFFICULTY] = record.LevelDifficulty,
            [VsqParams.TARGETS] = _gameplay.TotalLevelScrews,
            [VsqParams.TARGETS_REMAIN] = _gameplay.LevelScrewsLeft,
            [VsqParams.TARGETS_REMAIN_IN_REVIVE] = AnalyticsExtensions.ConvertToJson(_gameplay.RevivesInfo),
            [VsqParams.MOVES] = _gameplay.Moves,
            ["blocked_moves"] = _gameplay.BlockedMoves,
            ["rv_watch"] = _gameplay.RvWatch,
            ["rv_json"] = AnalyticsExtensions.ConvertToJson(_gameplay.WatchRvs),
            ["total_colors"] = _gameplay.TotalColors,
            ["total_pians"] = _gameplay.TotalPians,
            ["screws_per_pian"] = AnalyticsExtensions.ConvertToJson(_gameplay.ScrewsPerPian),
            ["limit_boxes_metadata"] = AnalyticsExtensions.ConvertToJson(_gameplay.LimitInfos),
            ["total_limit_boxes_count"] = _gameplay.LimitInfos.Count,
            ["open_boxes"] = _gameplay.OpenBoxes,
            ["rv_cap"] = capTotal,
            ["rv_cap_json"] = AnalyticsExtensions.ConvertToJson(caps),
            ["level_progress_bar_active"] = _gameplay.LevelProgressBarActive,
            ["revive_with_coins_count"] = _gameplay.RevivesWithCoins,
            ["revive_with_rv_count"] = _gameplay.RevivesWithRV,
            ["revive_rv_cap_reached"] = _gameplay.IsReachedRvReviveLimit,
            ["total_revive_extra_holes"] = _gameplay.RevivesExtraHoles,
            ["total_revive_extra_boxes"] = _gameplay.RevivesExtraBox,
            ["season_pass_collectibles_collected"] = _gameplay.SeasonPassCollectiblesCollected,
            ["pinata_collectibles_collected"] = _gameplay.PinataCollectiblesCollected,
            ["meta_room_tokens_collected"] = _gameplay.MetaRoomTokens,
        });
    }
}
