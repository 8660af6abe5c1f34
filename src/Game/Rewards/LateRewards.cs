using Runtime;

namespace Game;

/// <summary>
/// Shows in the lobby, once, what the player had earned and not taken when its time was over, a season, a month, a day's
/// tasks, and what they had paid for when the game ended. They have it already. It's remembered in the stored step in which
/// it's given, so that the news outlives the program.
/// </summary>
public sealed class LateRewards(IPopupSystem popupSystem, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator)
{
    const string Popup = "CoreGameplay/reward_screen";

    static StoredRecord<RewardModel[]> Given => App.Current.State<Memory>().Rewards;

    /// <summary>Those that no window shows are left out.</summary>
    public static void Remember(IEnumerable<RewardData> rewards) => Remember(rewards.Where(RewardData.HasKey).Select(RewardData.ToModel));

    public static void Remember(IEnumerable<RewardModel> rewards)
    {
        RewardModel[] given = [.. rewards];
        if (given.Length > 0)
            Given.Value = [.. Given.Value, .. given];
    }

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
        var rewards = RewardModel.Sum(Given.Value.Select(RewardData.Unify));
        Given.Delete();
        return rewards;
    }

    async Task Show(IReadOnlyList<RewardModel> rewards, Action closed)
    {
        if (!await popupSystem.ShowPopup(new RewardsPopupData(Popup, _ => closed(), rewards, rewardViewFactory, aToBAggregator)))
            closed();
    }

    sealed class Memory
    {
        public StoredRecord<RewardModel[]> Rewards { get; } = new("lateRewards", static () => []);
    }
}
