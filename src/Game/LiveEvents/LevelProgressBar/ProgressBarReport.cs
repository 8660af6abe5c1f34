using System.Globalization;

namespace Game;

/// <summary>The way to a milestone in the words of the analytics, which count from the first level that is won on it.</summary>
static class ProgressBarReport
{
    /// <summary>Where the player is, for whom every level beside the main ones is a challenge.</summary>
    public static string SourceOf(GameplayContext? level) => level switch
    {
        { IsEntered: true, Mode: ELevelMode.kNormal } => VsqSource.main_level,
        { IsEntered: true } => VsqSource.challenge_level,
        _ => VsqSource.loby,
    };

    public static Dictionary<string, object?> Describe(string eventName, ProgressBarConfig config, ProgressMilestoneConfig milestone, int startLevel) => new()
    {
        ["event_name"] = eventName,
        ["level_progress_bar_segment"] = config.SegmentId,
        ["level_progress_bar_id"] = IdOf(milestone, startLevel),
        ["level_progress_bar_start_level"] = startLevel + 1,
        ["level_progress_bar_end_level"] = milestone.TargetLevel,
        ["level_progress_bar_reward"] = TextOf(milestone.Reward),
    };

    /// <summary>For the statistics that accompany every event.</summary>
    public static Dictionary<string, object?> Summarize(ProgressBarConfig config, ProgressMilestoneConfig milestone, int startLevel, int level) => new()
    {
        ["level_progress_bar_id"] = IdOf(milestone, startLevel),
        ["level_progress_bar_start_level"] = startLevel + 1,
        ["level_progress_bar_end_level"] = milestone.TargetLevel,
        ["level_progress_bar_segment"] = config.SegmentId,
        ["level_progress_bars_started"] = milestone.Number,
        ["level_progress_bars_completed"] = level >= milestone.TargetLevel ? milestone.Number : Math.Max(0, milestone.Number - 1),
    };

    static string IdOf(ProgressMilestoneConfig milestone, int startLevel) =>
        string.Create(CultureInfo.InvariantCulture, $"level_progress_bar_{startLevel + 1}_{milestone.TargetLevel}");

    static string? TextOf(ProgressReward? reward)
    {
        if (reward == null)
            return null;
        var type = reward.ConvertToRewardData().type;
        var name = type == ERewardType.kGold ? "hc" : PropTerms.Of(type)?.ReportName;
        return string.IsNullOrEmpty(name) ? null : string.Create(CultureInfo.InvariantCulture, $$"""{"{{name}}": {{reward.Amount}}}""");
    }
}
