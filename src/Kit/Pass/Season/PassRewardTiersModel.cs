/*
 * Turns the configured rewards of one milestone into reward models once, in the constructor, and
 * keeps an array for each row. The public lists pass these arrays through RewardModel.Sound, while
 * a claim grants what GetOwed picks from the same arrays.
 */
namespace Kit;

/// <summary>The rewards of a milestone, by row.</summary>
public sealed class PassRewardTiersModel
{
    readonly ConfigPassRewardTiers _config;
    readonly RewardModel[] _free, _premium, _plus;

    public PassRewardTiersModel(ConfigPassRewardTiers config)
    {
        // Premium plus alone is not enough. PassMilestonesModel drops such a milestone by IsSound
        // beforehand, so it doesn't throw here.
        if (config is { Free: null, Premium: null })
            throw new ArgumentException("Reward Tier is Empty");
        _config = config;
        (_free, _premium, _plus) = (RewardModel.Of(config.Free?.Rewards), RewardModel.Of(config.Premium?.Rewards), RewardModel.Of(config.PremiumPlus?.Rewards));
    }

    public IReadOnlyList<RewardModel> FreeRewards => RewardModel.Sound(_free);
    public IReadOnlyList<RewardModel> PremiumRewards => RewardModel.Sound(_premium);
    public IReadOnlyList<RewardModel> PlusRewards => RewardModel.Sound(_plus);
    public string FreeSprite => _config.Free?.Sprite ?? "";
    public string PremiumSprite => _config.Premium?.Sprite ?? "";
    public string PlusSprite => _config.PremiumPlus?.Sprite ?? "";

    /// <inheritdoc cref="RewardModel.Owed"/>
    internal IReadOnlyList<RewardModel> GetOwed(EPassTier tier) => RewardModel.Owed(tier switch
    {
        EPassTier.PremiumPlus => _plus,
        EPassTier.Premium => _premium,
        _ => _free,
    });
}
