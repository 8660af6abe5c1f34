/*
 * Measures what a purchase has brought by counting the player's belongings twice. Now walks
 * s_counted and lets Count ask the manager that keeps the type; Since counts again, pairs the
 * result by position with the earlier one and keeps the types whose amount has changed. The
 * earlier array must therefore come from Now.
 */
using Game;

namespace Tests;

/// <summary>What a player has of all that products can hold.</summary>
static class Holdings
{
    /// <summary>
    /// Sort ranks by position here, and a type that is missing gets -1 and comes first.
    /// </summary>
    static readonly ERewardType[] s_counted =
    [
        ERewardType.kGold, ERewardType.kPropAddHole, ERewardType.kPropCleanScrews, ERewardType.kPropRefreshScrews,
        ERewardType.kTimeLimitedBox, ERewardType.kTimeLimitedHole, ERewardType.kNoAdsAndSkipRV,
    ];

    public static GameAdManager Adverts
    {
        get
        {
            ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts);
            return adverts!;
        }
    }

    public static RewardData[] Now() => [.. s_counted.Select(static type => new RewardData(type, Count(type)))];

    /// <summary>What has come since then.</summary>
    public static RewardData[] Since(RewardData[] before) =>
        [.. Now().Zip(before, static (now, old) => now with { num = now.num - old.num }).Where(static reward => reward.num != 0)];

    /// <summary>In the order in which <see cref="Since"/> tells what has come.</summary>
    public static RewardData[] Sort(IEnumerable<RewardData> rewards) => [.. rewards.OrderBy(static reward => Array.IndexOf(s_counted, reward.type))];

    /// <summary>
    /// Hours are rounded, so 3598 seconds left still count as 1.
    /// </summary>
    static int Count(ERewardType type) => type switch
    {
        ERewardType.kTimeLimitedBox => Hours(EPropType.kTimeLimitedBox),
        ERewardType.kTimeLimitedHole => Hours(EPropType.kTimeLimitedHole),
        ERewardType.kNoAdsAndSkipRV => Adverts.CheckIsNoAdsVIP() ? 1 : 0,
        _ => GameData.Instance.GetPropCount(PropTerms.Of(type)!.Type),
    };

    // One reward lasts an hour.
    static int Hours(EPropType type) => (int)Math.Round(TimeLimitedBoostersManager.Instance.GetLimitedBoosterLeftSeconds(type) / 3600.0);
}
