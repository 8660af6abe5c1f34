namespace Game;

/// <summary>
/// The chests of the week. One that was reached is kept until the player opens it, however the program ends and whatever
/// week it is by then.
/// </summary>
public sealed class WeeklyChests(EarnedRewards earnedRewards)
{
    const string Feature = "weekly_quest";

    /// <summary>The settings that say how many stars open a chest, and what is in it.</summary>
    static readonly int[] s_settings = [10006, 10007, 10008];

    // What the tables name and the game has no use for can't keep the player from their tasks.
    public IReadOnlyList<WeeklyChest> All { get; } = [.. s_settings.Select(static (id, index) =>
        new WeeklyChest(index, GameData.Instance.GetGlobalIntValue(id), [.. GameData.ParseStringRewards(GameData.Instance.GetGlobalStrValue(id)).Where(RewardData.HasKey)]))];

    /// <summary>Some chest waits to be opened.</summary>
    public bool AreWaiting => earnedRewards.WaitingOf(Feature).Count > 0;

    /// <summary>The player's stars have become more. To be called in one stored step with what earned them.</summary>
    public void Reach(int before, int now)
    {
        foreach (var chest in All)
            if (before < chest.Stars && now >= chest.Stars)
                earnedRewards.Keep(Feature, [.. chest.Rewards.Select(RewardData.ToModel)], chest.Name);
    }

    /// <summary>Gives the player what is in the chest that has waited longest.</summary>
    /// <returns>That chest; null when there is none to be given.</returns>
    public WeeklyChest? Open()
    {
        foreach (var id in earnedRewards.WaitingOf(Feature))
        {
            var kept = earnedRewards.Get(id)!;
            if (!earnedRewards.HandOut(id))
                continue;
            // By its name, since another table may have come meanwhile.
            var chest = All.FirstOrDefault(chest => kept.Flags.Contains(chest.Name), All[0]) with { Rewards = RewardData.CreateFromRewardModel(kept.Rewards) };
            VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.pop_up, VsqSource.weekly_quest, chest.Name, chest.Rewards);
            return chest;
        }
        return null;
    }
}
