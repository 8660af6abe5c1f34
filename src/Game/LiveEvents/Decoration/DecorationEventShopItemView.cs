using Runtime;

namespace Game;

/// <summary>A card in the event's shop: a thing for the room, or a reward for those who have all things.</summary>
public sealed class DecorationEventShopItemView : Component
{
    [Authored] internal Button _mainBtn = null!;
    [Authored] internal Image _decorationImage = null!;
    [Authored] internal Transform _rewardHolder = null!;
    [Authored] internal string _rewardVariant = "";

    // What stands at its foot: the price, or why there is none.
    [Authored] internal SceneObject _priceRoot = null!;
    [Authored] internal Image _tokenImage = null!;
    [Authored] internal Text _priceLabel = null!;
    [Authored] internal SceneObject _lockedRoot = null!;
    [Authored] internal SceneObject _claimedRoot = null!;

    /// <summary>Seconds until a reward can be bought anew.</summary>
    [Authored] internal float _refreshDelay = 1f;

    DecorationEventManager? _manager;
    RewardView _reward = null!;
    int _index;

    public void Load(DecorationEventItemConfig item, ECantDecorateReason state, string? iconAddress, string tokenAddress, Action<string> clicked)
    {
        Show(item.Price, tokenAddress, state);
        _decorationImage.Object.SetActive(iconAddress != null);
        if (iconAddress != null)
            UIUtility.LoadAddressableSprite(_decorationImage, iconAddress);
        _mainBtn.Clicked.Add(() => clicked(item.ItemId));
    }

    /// <param name="index">The reward's place in the shop.</param>
    public void Load(int index, DecorationEventManager manager, RewardViewFactory rewardViews, Action<int> clicked)
    {
        var offer = manager.FallbackOptions[index];
        Show(offer.Price, manager.TokenIconAddress, manager.IsFallbackBought(index) ? ECantDecorateReason.AlreadyBuilt : ECantDecorateReason.None);
        _decorationImage.Object.SetActive(false);
        rewardViews.Get(_rewardVariant, offer.Reward, RewardViewFactory.EPrefix.None, _rewardHolder).Forget();
        _reward = _rewardHolder.Object.GetInChildren<RewardView>()!;
        _mainBtn.Clicked.Add(() =>
        {
            // With the last one all can be bought anew, which a second tap isn't meant for.
            if (!_claimedRoot.IsActive)
                clicked(index);
        });
        (_manager, _index) = (manager, index);
        manager.FallbackBought += OnFallbackBought;
        manager.FallbackRefresh += OnFallbackRefresh;
    }

    protected override void OnDestroyed()
    {
        _manager?.FallbackBought -= OnFallbackBought;
        _manager?.FallbackRefresh -= OnFallbackRefresh;
    }

    void Show(int price, string tokenAddress, ECantDecorateReason state)
    {
        _priceLabel.Value = GameUtil.Grouped(price);
        UIUtility.LoadAddressableSprite(_tokenImage, tokenAddress);
        Show(state);
    }

    void Show(ECantDecorateReason state)
    {
        _lockedRoot.SetActive(state == ECantDecorateReason.Locked);
        _claimedRoot.SetActive(state == ECantDecorateReason.AlreadyBuilt);
        _priceRoot.SetActive(!_lockedRoot.IsActive && !_claimedRoot.IsActive);
    }

    void OnFallbackBought(int index)
    {
        if (index == _index)
            Collect().Forget();
    }

    // It rises and is the player's; its picture comes back to the ticked card.
    async Task Collect()
    {
        Show(ECantDecorateReason.AlreadyBuilt);
        await _reward.FadeCollectAsync();
        if (_reward.Exists())
            _reward.ResetAnimaState();
    }

    void OnFallbackRefresh() => Refresh().Forget();

    async Task Refresh()
    {
        await Frames.Seconds(_refreshDelay, Life);
        Show(_manager!.IsFallbackBought(_index) ? ECantDecorateReason.AlreadyBuilt : ECantDecorateReason.None);
        _reward.ResetAnimaState();
    }
}
