namespace Game;

/// <summary>Makes the pictures of rewards that windows show.</summary>
public sealed class RewardViewFactory(RewardViewVariantProvider variants, IRewardIconProvider icons)
{
    /// <summary>What stands before an amount; time has nothing before it.</summary>
    public enum EPrefix { None, X, Plus }

    /// <param name="picture">In place of the usual one.</param>
    /// <inheritdoc cref="Get(string, string, int, EPrefix, Transform, Sprite)"/>
    public Task<RewardView> Get(string variant, RewardModel rewardModel, EPrefix prefix, Transform parent, Sprite? picture = null) =>
        Get(variant, rewardModel.Key, rewardModel.Amount, prefix, parent, picture);

    /// <summary>The new child is there when the call returns; its picture may follow later, or not at all.</summary>
    public async Task<RewardView> Get(string variant, string rewardKey, int amount, EPrefix prefix, Transform parent, Sprite? picture = null)
    {
        var template = variants.GetRewardViewPrefab(variant) ?? throw new ArgumentException($"Rewards have no look named '{variant}'.", nameof(variant));
        var view = template.Copy(parent).Get<RewardView>()!;
        view.Load(amount, rewardKey, picture, prefix);
        if (picture == null && await LoadIcon(rewardKey) is { } icon && view.Exists())
            view.Load(amount, rewardKey, icon, prefix);
        return view;
    }

    async Task<Sprite?> LoadIcon(string rewardKey)
    {
        try
        {
            return await icons.GetRewardIconAsync(rewardKey);
        }
        catch (Exception exception)
        {
            Journal.Error(exception);
            return null;
        }
    }
}
