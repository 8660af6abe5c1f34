using Services;

namespace Kit;

/// <summary>A tier for sale, with what the player gets at once.</summary>
public sealed class PassTierOfferView : Component
{
    [Authored] internal EPassTier _tier;
    [Authored] internal Button _buyButton = null!;
    [Authored] internal Text[] _priceTexts = [];
    [Authored] internal PassRewardView _rewardViewTemplate = null!;
    [Authored] internal Transform _rewardParent = null!;

    /// <summary>What announces the rewards, and what stands there if a tier has none of its own.</summary>
    [Authored] internal SceneObject? _rewardWords;
    [Authored] internal SceneObject? _emblem;

    /// <summary>Fills the offer's place, however large that is.</summary>
    [Authored] internal RectTransform? _card;

    /// <summary>So many rewards have room in their full size; more are smaller.</summary>
    [Authored] internal int _roomForRewards = 2;

    readonly List<PassRewardView> _rewards = [];
    PassTierModel? _model;
    Vector2 _usualSize;
    Action? _bought;

    public EPassTier Tier => _tier;

    /// <param name="bought">Called when the player has the tier, and its rewards have landed.</param>
    public void Init(PassFeatureModel season, Action bought)
    {
        (_model, _bought) = (season.GetTier(_tier), bought);
        if (_model == null)
            return;
        ShowPrice();
        Publisher.Store.BecameReady += ShowPrice;
        foreach (var reward in _model.ReadOnlyRewards)
        {
            var view = _rewardViewTemplate.Object.Copy(_rewardParent).Get<PassRewardView>()!;
            view.Object.SetActive(true);
            view.Init(reward, enableShine: true);
            _rewards.Add(view);
        }
        _rewardWords?.SetActive(_rewards.Count > 0);
        _emblem?.SetActive(_rewards.Count == 0);
        if (_rewards.Count > _roomForRewards)
            _rewardParent.LocalScale = new((float)_roomForRewards / _rewards.Count);
        _buyButton.Clicked.Add(() => _model.Buy(() => Collect().Forget(), static _ => { }));
    }

    /// <summary>Takes more room, or as much as usual.</summary>
    public void Grow(float scale)
    {
        if (_card == null)
            return;
        var place = (RectTransform)Transform;
        if (_usualSize == default)
            _usualSize = place.SizeDelta;
        place.SizeDelta = _usualSize * scale;
        Object.Get<LayoutElement>()?.PreferredSize = place.SizeDelta;
        _card.LocalScale = new(place.SizeDelta.X / _card.SizeDelta.X);
    }

    protected override void OnDestroyed() => Publisher.Store.BecameReady -= ShowPrice;

    void ShowPrice() => _priceTexts.Write(_model!.DisplayAmount);

    async Task Collect()
    {
        if (!this.Exists())
            return;
        _buyButton.Interactable = false;
        await Task.WhenAll(_rewards.Select(reward => reward.CreateCollectEffect()));
        _bought!();
    }
}
