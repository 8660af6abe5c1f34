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

    public IReadOnlyList<RewardModel> FreeRewards => field ??= RewardModel.Sound(_config.Free?.Rewards);
    public IReadOnlyList<RewardModel> PremiumRewards => field ??= RewardModel.Sound(_config.Premium?.Rewards);
    public IReadOnlyList<RewardModel> PlusRewards => field ??= RewardModel.Sound(_config.PremiumPlus?.Rewards);
    public string FreeSprite => _config.Free?.Sprite ?? "";
    public string PremiumSprite => _config.Premium?.Sprite ?? "";
    public string PlusSprite => _config.PremiumPlus?.Sprite ?? "";
}
