namespace Kit;

/// <summary>The rewards of a milestone, by row.</summary>
public sealed class PassRewardTiersModel
{
    readonly ConfigPassRewardTiers _config;

    public PassRewardTiersModel(ConfigPassRewardTiers config)
    {
        if (config is { Free: null, Premium: null })
            throw new ArgumentException("Reward Tier is Empty");
        _config = config;
    }

    public IReadOnlyList<RewardModel> FreeRewards => field ??= Read(_config.Free);
    public IReadOnlyList<RewardModel> PremiumRewards => field ??= Read(_config.Premium);
    public IReadOnlyList<RewardModel> PlusRewards => field ??= Read(_config.PremiumPlus);
    public string FreeSprite => _config.Free?.Sprite ?? "";
    public string PremiumSprite => _config.Premium?.Sprite ?? "";
    public string PlusSprite => _config.PremiumPlus?.Sprite ?? "";

    // Asked late: features may say after the start how their rewards are given.
    static IReadOnlyList<RewardModel> Read(ConfigPassMilestoneTier? tier) =>
        [.. (tier?.Rewards ?? []).Select(static reward => new RewardModel(reward)).Where(static reward => reward.CanBeGiven)];
}
