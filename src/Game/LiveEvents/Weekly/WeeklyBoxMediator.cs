namespace Game;

/// <summary>Shows the chests of the week among the other boxes.</summary>
public static class WeeklyBoxMediator
{
    /// <param name="index">From 0 to 2. There are no other chests, and nothing is shown for them.</param>
    public static void ShowReward(int index, IReadOnlyList<RewardData> rewards)
    {
        // The plainest box belongs to no chest of the week.
        if (index is >= 0 and <= 2)
            OpenBoxMediator.Show(index + 1, rewards);
    }
}
