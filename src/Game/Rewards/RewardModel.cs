using Kit;
using Newtonsoft.Json;

namespace Game;

/// <summary>A reward by its key, as live features and remote configuration name it.</summary>
public sealed record RewardModel(string Key, int Amount)
{
    /// <summary>Empty where the settings have forgotten it.</summary>
    [JsonProperty("reward_key")] public string Key { get; init; } = Key ?? "";

    [JsonProperty("reward_amount")] public int Amount { get; init; } = Amount;

    static readonly string[] s_limitedRewards = ["booster_limited_box", "booster_limited_hole"];

    /// <summary>Each kind once. The number of a tier of the pass is no amount.</summary>
    public static RewardModel[] Sum(IEnumerable<RewardModel> rewards) =>
    [
        .. rewards.GroupBy(static reward => reward.Key)
            .SelectMany(static same => same.Key == PassRewardAction.Type ? same.Distinct() : [new(same.Key, same.Sum(static reward => reward.Amount))]),
    ];

    /// <summary>Whether it is owned for some time; its amount counts units of that.</summary>
    public static bool IsLimitedReward(string? rewardKey) => s_limitedRewards.Contains(rewardKey);

    /// <summary>The number that the player is shown: seconds for a reward that lasts, else the amount.</summary>
    public static int GetDisplayAmount(string rewardKey, int amount) => RewardData.ConvertToRewardType(rewardKey) switch
    {
        ERewardType.kTimeLimitedHole => amount * TimeLimitedBoostersManager.Instance.GetLimitedHoleDuration() * 60,
        ERewardType.kTimeLimitedBox => amount * TimeLimitedBoostersManager.Instance.GetLimitedBoxDuration() * 60,
        _ => amount,
    };
}
