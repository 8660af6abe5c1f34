/*
 * Fills one shop tier, either with the decorations of a configured tier or with the manager's
 * fallback options. Both Load overloads set the label and the optional roots, then call AddItem
 * for each entry and let the new item view load itself. Load only adds views and removes none, so
 * call it once per instance.
 */
using System.Globalization;

namespace Game;

/// <summary>A tier in the event's shop: its things, and the reward for all of them.</summary>
public sealed class DecorationEventShopTierView : Component
{
    [Authored] internal Text _tierLabel = null!;

    /// <summary>Marks the last tier.</summary>
    [Authored] internal SceneObject _finalTierRoot = null!;

    [Authored] internal SceneObject _rewardsRoot = null!;
    [Authored] internal Transform _rewardsHolder = null!;
    [Authored] internal string _rewardVariant = "";
    [Authored] internal DecorationEventShopItemView _itemView = null!;

    /// <param name="itemSelected">Gets the id of what was pressed.</param>
    public void Load(
        DecorationEventTierConfig tier, DecorationEventManager manager, bool isFinal, RewardViewFactory rewardViews, DecorationEventIconsContainer? looks, Action<string> itemSelected)
    {
        _tierLabel.Value = string.Create(CultureInfo.InvariantCulture, $"Tier {tier.EventTier}");
        _tierLabel.Object.SetActive(manager.IsMetaTierEnable);
        _finalTierRoot.SetActive(isFinal);
        _rewardsRoot.SetActive(tier.Rewards.Count > 0);
        // These views are requested without waiting, so they may appear after Load has returned.
        foreach (var reward in tier.Rewards)
            rewardViews.Get(_rewardVariant, reward, RewardViewFactory.EPrefix.X, _rewardsHolder).Forget();
        foreach (var item in tier.Items)
        {
            // Only the reason is used; the returned bool is dropped, because the item is listed
            // whether or not it can be bought.
            manager.CanBuyDecoration(item.ItemId, out var reason);
            // Without looks, or without an entry for this id, the icon is null and the item is
            // still added.
            AddItem().Load(item, reason, looks?.Info.GetValueOrDefault(item.ItemId)?.Icon, manager.TokenIconAddress, itemSelected);
        }
    }

    /// <summary>Rewards instead of things.</summary>
    /// <param name="itemSelected">Gets the place of what was pressed.</param>
    public void Load(string header, DecorationEventManager manager, RewardViewFactory rewardViews, Action<int> itemSelected)
    {
        _tierLabel.Value = header;
        _finalTierRoot.SetActive(false);
        _rewardsRoot.SetActive(false);
        for (var index = 0; index < manager.FallbackOptions.Count; index++)
            AddItem().Load(index, manager, rewardViews, itemSelected);
    }

    DecorationEventShopItemView AddItem()
    {
        var view = _itemView.Object.Copy(_itemView.Transform.Parent).Get<DecorationEventShopItemView>()!;
        // Switched on explicitly, so that the authored template can itself stay inactive.
        view.Object.SetActive(true);
        return view;
    }
}
