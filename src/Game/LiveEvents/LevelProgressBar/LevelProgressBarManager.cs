using Newtonsoft.Json.Linq;
using Runtime;
using Services;

namespace Game;

/// <summary>
/// The milestones along the main levels. One lies always ahead: who comes to its level gets what waits there, and the way to
/// the next one begins.
/// </summary>
public sealed class LevelProgressBarManager(GameplayContext gameplayContext) : IAnalyticsEventStatsFiller
{
    const string SaveKey = "progressBarData";
    const string UIName = "level_progress_bar_reward";

    const string FlagKey = "LevelProgressBar_Flag";
    const string ConfigKey = "LevelProgressBar_Config";

    // An earlier version may have promised what this one can't give.
    readonly StoredRecord<ProgressBarData> _stored = new(SaveKey, static () => new(), static data => data.Milestone is { HasReward: false } ? data with { Milestone = null } : data);

    /// <summary>The player has seen the bar before.</summary>
    public bool IsTipCompleted => Data.IsTipSeen;

    ProgressBarConfig Config { get; set; } = new();

    static int Level => GameData.Instance.CurId;

    ProgressBarData Data => _stored.Value;

    int StartLevel => Data.LastLevel == 0 ? Config.MinLevel : Data.LastLevel;

    /// <summary>Either record of the settings may hold any of them; the second one counts where both do. Without the first the bar stays off.</summary>
    public void Begin()
    {
        var flag = RemoteRecord.Read<JObject?>(FlagKey, null);
        var settings = flag ?? new();
        settings.Merge(RemoteRecord.Read<JObject?>(ConfigKey, null), new() { MergeArrayHandling = MergeArrayHandling.Replace });
        Config = SettingJson.TryRead<ProgressBarConfig>(settings.ToString(), ConfigKey, static () => ShippedSettings.Find(ConfigKey)) ?? Config;
        if (flag == null)
            Config = Config with { IsEnabled = false };
    }

    /// <summary>For testers, who needn't wait for the studio.</summary>
    public void UseTestConfig()
    {
        Config = Config with { IsEnabled = true, MinLevel = 1 };
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LEVEL_PROGRESS_NEXT);
    }

    /// <summary>Whether this level counts. From the first one that does, a milestone lies ahead.</summary>
    public bool IsActiveForLevel(int level)
    {
        if (!Config.IsEnabled || level < Config.MinLevel)
            return false;
        if (Data.Milestone == null)
        {
            _stored.Value = ProgressMilestones.GoOn(Config, Data, Level);
            ReportStarted();
        }
        return true;
    }

    /// <summary>How many steps a win of the player's next main level brings.</summary>
    public int GetLevelWinProgress() => IsActiveForLevel(Level) ? 1 : 0;

    public void OnTipCompleted()
    {
        if (!IsTipCompleted)
            _stored.Value = Data with { IsTipSeen = true };
    }

    /// <param name="levels">How many levels ago "before" was.</param>
    /// <returns>Null while there is no milestone.</returns>
    public ProgressBarPresentationInfo? GetPresentation(int levels)
    {
        if (!IsActiveForLevel(Level) || Data.Milestone is not { } milestone)
            return null;
        var (start, end) = (StartLevel, Math.Max(milestone.TargetLevel, StartLevel));
        var current = Math.Clamp(Level, start, end);
        return new(milestone.Reward, ProgressMilestones.GetNextReward(Config, Data), start, end, current, Math.Clamp(current - levels, start, end));
    }

    /// <summary>Gives what waits at the milestone that the player has reached, and goes on to the next.</summary>
    /// <returns>What was given; null on the way.</returns>
    public RewardModel? ClaimReward()
    {
        if (!IsActiveForLevel(Level) || Data.Milestone is not { Reward: { } reward } milestone || Level < milestone.TargetLevel)
            return null;
        if (!EarnedRewards.TryGive(nameof(LevelProgressBarManager), [reward.ToModel()], GoOn))
            return null;
        var triggeredBy = gameplayContext.IsEntered ? VsqTriggeredBy.level_won : VsqTriggeredBy.pop_up;
        VsqAnalyticsMgr.Instance.Collect(triggeredBy, ProgressBarReport.SourceOf(gameplayContext), UIName, reward.ConvertToRewardData(), offerName: UIName);
        ReportStarted();
        return reward.ToModel();

        void GoOn()
        {
            // Before the next one is there, whose statistics would go with the report.
            VsqAnalyticsMgr.Instance.ReportLevelProgressBarCompleted(ProgressBarReport.Describe("level_progress_bar_completed", Config, milestone, StartLevel), milestone.Number);
            _stored.Value = ProgressMilestones.GoOn(Config, Data, Level);
        }
    }

    public void FillEventStats(IDictionary<string, object?> stats) =>
        stats["level_progress_bar"] = Data.Milestone is { } milestone ? ProgressBarReport.Summarize(Config, milestone, StartLevel, Level) : null;

    void ReportStarted()
    {
        if (Data.Milestone is { } milestone)
            VsqAnalyticsMgr.Instance.ReportLevelProgressBarStarted(ProgressBarReport.Describe("level_progress_bar_started", Config, milestone, StartLevel), milestone.Number);
    }
}
