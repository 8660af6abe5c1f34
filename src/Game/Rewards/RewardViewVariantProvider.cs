namespace Game;

/// <summary>The looks that rewards can have, by name. The first is the usual one.</summary>
public sealed class RewardViewVariantProvider : Asset
{
    [Authored] internal Dictionary<string, Template> _rewardViews = [];

    public Template? GetRewardViewPrefab(string? variant) =>
        string.IsNullOrEmpty(variant) ? _rewardViews.Values.FirstOrDefault() : _rewardViews.GetValueOrDefault(variant);
}
