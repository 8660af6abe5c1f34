/*
 * Sends the daily streak's analytics and builds the properties that other reports carry.
 * ReportChange compares the state before and after a change and sends at most one event, which
 * Describe starts with an id made from the run's start. Nothing is remembered between calls, so
 * the caller has to hand over both states.
 */
using System.Globalization;
using Kit;

namespace Game;

/// <summary>What the studio hears of the daily streak.</summary>
static class TandrelStreakAnalytics
{
    const string Coins = "coins";

    /// <summary>A run began, or ended for the player.</summary>
    public static void ReportChange(StreakStateData before, StreakStateData after)
    {
        // The start counts as well as the phase: a new run that is Available right after another
        // Available one is still reported. A change to OptedIn gets past this check, but no case
        // below sends anything for it.
        if ((after.Phase, after.StartUnix) == (before.Phase, before.StartUnix))
            return;
        switch (after.Phase)
        {
            case EStreakPhase.Available:
                Describe("daily_level_streak_start", after).Send();
                break;
            case EStreakPhase.Won:
                ReportEnd(after, VsqTriggeredBy.level_won);
                break;
            case EStreakPhase.Lost:
                ReportEnd(after, after.LostFromTimeout ? VsqTriggeredBy.quit : VsqTriggeredBy.level_failed);
                break;
        }
    }

    public static void ReportRewards(int milestone, IReadOnlyList<RewardModel> rewards)
    {
        if (rewards.Count == 0)
            return;
        var isBundle = rewards.Count > 1;
        // 100 coins and 2 of a reward "x" go out as a bundle with hc 100 and the text
        // {hc:100,x:2}. A lone reward is sent under its own type as "single".
        VsqAnalyticsMgr.Instance.Collect(
            VsqTriggeredBy.level_won,
            VsqSource.daily_level_streak,
            isBundle ? "bundle" : TypeOf(rewards[0]),
            string.Create(CultureInfo.InvariantCulture, $"daily_level_streak_milstone_{milestone}"),
            isBundle ? "bundle" : "single",
            hc: rewards.Where(static reward => reward.Key == Coins).Sum(static reward => reward.Amount),
            softA: 0,
            softB: 0,
            $"{{{string.Join(',', rewards.Select(static reward => string.Create(CultureInfo.InvariantCulture, $"{TypeOf(reward)}:{reward.Amount}")))}}}");
    }

    /// <summary>What accompanies all reports while a run goes on.</summary>
    public static Dictionary<string, object> Summarize(StreakSnapshot run) => new()
    {
        ["daily_level_streak_id"] = $"daily_level_streak_{DateOf(run.EventStartUnix)}",
        ["current_milestone"] = run.PlayerMilestone,
        ["total_milestone"] = run.MilestonesTotal,
    };

    // The studio's tables have the milestone in this spelling.
    static void ReportEnd(StreakStateData state, string cause) =>
        Describe("daily_level_streak_end", state).AddProperty("triggered_by", cause).AddProperty("milstone", state.PlayerMilestone).Send();

    static AnalyticalEvent Describe(string name, StreakStateData state) =>
        new AnalyticalEvent(name).AddProperty("daily_level_streak_cycle_id", $"daily_level_streak_cycle_{DateOf(state.StartUnix)}");

    /// <summary>
    /// The day is counted in UTC, whatever the device's time zone: 0 gives 1970_01_01.
    /// </summary>
    static string DateOf(long start) => DateTimeOffset.FromUnixTimeSeconds(start).ToString("yyyy_MM_dd", CultureInfo.InvariantCulture);

    static string TypeOf(RewardModel reward) => reward.Key == Coins ? "hc" : reward.Key;
}
