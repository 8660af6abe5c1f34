/*
 * Reports a level's beginning and end along two ways: directly to the analytics and mission
 * managers, by the mode of the level, and over the bus as GameplayStartEvent and GameplayEndEvent.
 * The public methods choose the wording, and all ends come together in ReportEnd. Apart from the
 * context, the one state kept is the counter of feature steps, which ResetFeatureSteps has to set
 * back for each level.
 */
using System.Globalization;

namespace Game;

/// <summary>Reports how levels begin and end, whatever their mode, and how far new players are led.</summary>
public sealed class LevelAnalyticsReporter(GameplayContext context, AnalyticsEventBus bus)
{
    /// <summary>
    /// The step expected next, which is also the number of steps reported since the last reset.
    /// </summary>
    int _featureStep;

    static GameData Player => GameData.Instance;
    static AnalysisManager Missions => VantorSdkCenter.Instance.AnalysisMgr;
    static VsqAnalyticsMgr Analytics => VsqAnalyticsMgr.Instance;

    public void ResetFeatureSteps() => _featureStep = 0;

    /// <summary>Steps count in their order, each once in a level.</summary>
    public void ReportFeatureStepCompleted(int step)
    {
        // After steps 0 and 1 the counter is 2: a repeated 1 and an early 3 are both dropped, and
        // only 2 is reported and moves it on.
        if (step != _featureStep)
            return;
        Analytics.ReportFeatureStepCompleted(step);
        _featureStep++;
    }

    public void ReportLevelStarted(int areaId, LevelArea area)
    {
        // Without a mode there is no level to report, so neither the managers nor the bus hear of
        // it.
        if (context.Mode == ELevelMode.kNone)
            return;
        switch (context.Mode)
        {
            case ELevelMode.kNormal:
                Analytics.ReportLevelStarted(areaId);
                break;
            case ELevelMode.kChallenge:
                Analytics.ReportChallengeStarted(areaId);
                break;
            case ELevelMode.kTheme:
                Analytics.ReportThemeStarted(areaId, context.ThemeGroup);
                break;
        }
        // From here on all events are accompanied by the new level's name.
        if (context.Mode == ELevelMode.kNormal)
            Missions.StartMission(areaId, new Dictionary<string, object>
            {
                ["missionStartedType"] = Missions.GetMissionStartType(areaId),
                ["balance"] = Player.GetPropCount(EPropType.kGold).ToString(CultureInfo.InvariantCulture),
                ["missionName"] = areaId.ToString(CultureInfo.InvariantCulture),
            });
        // Comes last, so that the mode's own report has been made before the subscribers hear of
        // the start.
        bus.Publish(new GameplayStartEvent { LevelDifficulty = Difficulties.Medium, Targets = area.SumScrewCount });
    }

    /// <summary>
    /// The mode isn't checked here or in the other two wins: the caller must pick the method that
    /// fits the level. Only this one finishes a mission, as only normal levels start one.
    /// </summary>
    public void ReportMainLevelWon()
    {
        Missions.FinishMission();
        Analytics.ReportLevelEnded();
        ReportEnd(VsqTriggeredBy.complete, "");
    }

    public void ReportChallengeWon()
    {
        Analytics.ReportChallengeEnded();
        ReportEnd(VsqTriggeredBy.complete, "");
    }

    public void ReportThemeWon()
    {
        Analytics.ReportThemeEnded();
        ReportEnd(VsqTriggeredBy.complete, "");
    }

    /// <summary>
    /// The skin's id stands in the reward where other types have their amount; RewardSummary reads
    /// it in the same way.
    /// </summary>
    public void ReportSkinUnlocked(int skinId) =>
        Analytics.Collect(VsqTriggeredBy.end_level, VsqSource.main_level, VsqSource.main_level, RewardData.Create(ERewardType.kSkin, skinId));

    /// <summary>
    /// The mode's report and the bus event name the cause differently here, hence two values; a
    /// manual restart uses one value for both.
    /// </summary>
    public void ReportLevelFailed() => ReportFailed(VsqTriggeredBy.failed, VsqTriggeredBy.level_failed, FailReasons.OutOfSpace);

    /// <summary>The player begins the level anew, of their own will.</summary>
    public void ReportManualRestart() => ReportFailed(VsqTriggeredBy.exit_to_menu, VsqTriggeredBy.exit_to_menu, FailReasons.GiveUp);

    /// <summary>
    /// The first text goes to the report of the mode, the other two into the end event. Only a
    /// normal level has a mission to fail.
    /// </summary>
    void ReportFailed(string how, string triggeredBy, string reason)
    {
        switch (context.Mode)
        {
            case ELevelMode.kNormal:
                Missions.FailMission();
                Analytics.ReportLevelFailed(how);
                break;
            case ELevelMode.kChallenge:
                Analytics.ReportChallengeFailed(how);
                break;
            case ELevelMode.kTheme:
                Analytics.ReportThemeFailed(how);
                break;
        }
        ReportEnd(triggeredBy, reason);
    }

    void ReportEnd(string triggeredBy, string reason) =>
        bus.Publish(new GameplayEndEvent { TriggeredBy = triggeredBy, FailReason = reason, LevelDifficulty = Difficulties.Medium });
}
