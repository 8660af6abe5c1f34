namespace Game;

/// <summary>
/// Shows in the lobby, once, what the player had earned and not taken when its time was over, a season, a month, a day's
/// tasks, and what they had paid for when the game ended. They have it already.
/// </summary>
public sealed class LateRewards(IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/reward_screen";

    static List<RewardModel> Given => App.Current.State<Memory>().Rewards;

    /// <summary>Those that no window shows are left out.</summary>
    public static void Remember(IEnumerable<RewardData> rewards) => Remember(rewards.Where(RewardData.HasKey).Select(RewardData.ToModel));

    public static void Remember(IEnumerable<RewardModel> rewards) => Given.AddRange(rewards);

    public bool TryShow(Action next)
    {
        var rewards = Pop();
        if (rewards.Count == 0)
            return false;
        Show(rewards, next).Forget();
        return true;
    }

    /// <summary>All that was given, each kind once.</summary>
    internal static IReadOnlyList<RewardModel> Pop()
    {
        RewardModel[] rewards = [.. Given.GroupBy(static reward => reward.Key).Select(static same => new RewardModel(same.Key, same.Sum(static reward => reward.Amount)))];
        Given.Clear();
        return rewards;
    }

    async Task Show(IReadOnlyList<RewardModel> rewards, Action closed)
    {
        if (!await popupSystem.ShowPopup(new RewardsPopupData(Popup, _ => closed(), rewards, rewardViewFactory, aToBAggregator)))
            closed();
    }

    sealed class Memory
    {
        public List<RewardModel> Rewards { get; } = [];
    }
}
