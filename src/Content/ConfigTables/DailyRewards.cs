/*
 * Builds the seven rows of the login calendar through one helper that also derives their ids.
 */
using Game;

namespace Content.ConfigTables;

/// <summary>Six days of the login calendar, and the box that ends its week.</summary>
static class DailyRewards
{
    const int Day = 1, Box = 2;

    public static DailyDefine[] Rows { get; } =
    [
        Reward(1, Day, ERewardType.kGold, 50),
        Reward(2, Day, ERewardType.kPropRefreshScrews, 1),
        Reward(3, Day, ERewardType.kGold, 100),
        Reward(4, Day, ERewardType.kPropCleanScrews, 1),
        Reward(5, Day, ERewardType.kGold, 150),
        Reward(6, Day, ERewardType.kPropAddHole, 1),
        Reward(7, Box, ERewardType.kBox,
            (int)ERewardType.kGold, 300, (int)ERewardType.kPropAddHole, 1, (int)ERewardType.kPropCleanScrews, 1, (int)ERewardType.kPropRefreshScrews, 1),
    ];

    /// <summary>
    /// Type 5 on day 3 would get id 53, which stays unique while days are below 10. A plain day
    /// passes one amount; the box passes pairs of type and amount.
    /// </summary>
    static DailyDefine Reward(int day, int kind, ERewardType type, params int[] amounts) =>
        new() { Id = (int)type * 10 + day, Day = day, DayType = kind, RewardType = (int)type, RewardNumArray = amounts };
}
