namespace Game;

/// <summary>Which milestone follows, and what waits there.</summary>
static class ProgressMilestones
{
    /// <summary>Goes on to the first milestone ahead of this level. Those that the player has passed meanwhile are left out.</summary>
    public static ProgressBarData GoOn(ProgressBarConfig config, ProgressBarData data, int level)
    {
        var next = FindAhead(config, level) is { } planned ? data with { Milestone = planned, LastLevel = LevelBefore(config, planned) ?? data.LastLevel } : MakeNext(config, data, level);
        return FindAhead(config, next.Milestone!.TargetLevel) == null ? next with { NextReward = Draw(config.EndOfContent.Rewards) } : next;
    }

    /// <summary>What waits at the milestone after the one ahead.</summary>
    public static ProgressReward? GetNextReward(ProgressBarConfig config, ProgressBarData data) =>
        FindAhead(config, data.Milestone?.TargetLevel ?? 0)?.Reward ?? data.NextReward;

    /// <summary>By their weights; the first one when none has any.</summary>
    internal static ProgressReward Draw(IReadOnlyList<ProgressReward> rewards)
    {
        var left = App.Current.Random.Next(Math.Max(1, rewards.Sum(static reward => reward.Weight)));
        return rewards.FirstOrDefault(reward => (left -= reward.Weight) < 0) ?? rewards[0];
    }

    static ProgressMilestoneConfig? FindAhead(ProgressBarConfig config, int level) => config.Milestones.FirstOrDefault(milestone => milestone.TargetLevel > level);

    static int? LevelBefore(ProgressBarConfig config, ProgressMilestoneConfig planned) => config.Milestones.TakeWhile(milestone => milestone != planned).LastOrDefault()?.TargetLevel;

    static ProgressBarData MakeNext(ProgressBarConfig config, ProgressBarData data, int level)
    {
        var (later, last) = (config.EndOfContent, config.Milestones.LastOrDefault());
        var isFirst = level < later.StartLevel;
        var start = isFirst ? last?.TargetLevel ?? config.MinLevel : level - (level - later.StartLevel) % later.LevelInterval;
        return data with
        {
            LastLevel = start,
            Milestone = new()
            {
                Number = (data.Milestone?.Number ?? last?.Number ?? 0) + 1,
                TargetLevel = isFirst ? later.StartLevel : start + later.LevelInterval,
                Reward = data.NextReward ?? Draw(later.Rewards),
            },
        };
    }
}
