namespace Kit;

/// <summary>The rewards of a milestone, by row.</summary>
public sealed class PassRewardTiersModel
{
    public PassRewardTiersModel(ConfigPassRewardTiers config)
    {
        if (config is { Free: null, Premium: null })
            throw new ArgumentException("Reward Tier is Empty");
        (FreeRewards, FreeSprite) = Read(config.Free);
        (PremiumRewards, PremiumSprite) = Read(config.Premium);
        (PlusRewards, PlusSprite) = Read(config.PremiumPlus);
    }

    public IReadOnlyList<RewardModel> FreeRewards { get; }
    public IReadOnlyList<RewardModel> PremiumRewards { get; }
    public IReadOnlyList<RewardModel> PlusRewards { get; }
    public string FreeSprite { get; }
    public string PremiumSprite { get; }
    public string PlusSprite { get; }

    static (IReadOnlyList<RewardModel>, string) Read(ConfigPassMilestoneTier? tier) =>
        ([.. (tier?.Rewards ?? []).Select(reward => new RewardModel(reward))], tier?.Sprite ?? "");
}
