namespace Game;

/// <summary>
/// Shows in the lobby, once, what the player had earned and not taken when its time was over: a season, a month, a stamp
/// card. They have it already.
/// </summary>
public sealed class LateRewards(IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/reward_screen";

    static List<RewardData> Given => App.Current.State<Memory>().Rewards;

    public static void Remember(IEnumerable<RewardData> rewards) => Given.AddRange(rewards);

    public bool TryShow(Action next)
    {
        // Friends have moved in by themselves.
        RewardModel[] rewards = [.. Pop().Where(RewardData.HasKey).Select(RewardData.ToModel)];
        if (rewards.Length == 0)
            return false;
        Show(rewards, next).Forget();
        return true;
    }

    internal static IReadOnlyList<RewardData> Pop()
    {
        RewardData[] rewards = [.. Given];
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
        public List<RewardData> Rewards { get; } = [];
    }
}
