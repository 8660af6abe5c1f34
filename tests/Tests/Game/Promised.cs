using Game;

namespace Tests;

/// <summary>The coins that settings and tables promise, whatever their numbers are today.</summary>
static class Promised
{
    /// <summary>What every new player has.</summary>
    public static int FirstCoins => GameData.Instance.GetGlobalIntValue(20001);

    public static int Coins(IEnumerable<RewardModel> rewards) => rewards.Where(static reward => reward.Key == "coins").Sum(static reward => reward.Amount);

    public static int Coins(IEnumerable<RewardData> rewards) => rewards.Where(static reward => reward.type == ERewardType.kGold).Sum(static reward => reward.num);

    public static int Coins(IEnumerable<Kit.RewardModel> rewards) => rewards.Where(static reward => reward.RewardType == "coins").Sum(static reward => reward.GetIntegerValue());
}
