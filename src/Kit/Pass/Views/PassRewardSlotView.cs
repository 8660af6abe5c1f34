namespace Kit;

/// <summary>What a tier gives at a milestone. A tap claims it, or tells what is missing.</summary>
public sealed class PassRewardSlotView : Component
{
    const float PopSeconds = 0.3f;

    [Authored] internal Button _button = null!;
    [Authored] internal SceneObject _claimedObject = null!;
    [Authored] internal SceneObject _lockObject = null!;

    /// <summary>What shines while it can be claimed.</summary>
    [Authored] internal SceneObject[] _objectsToActiveIfCanBeClaimed = [];

    /// <summary>Pale when they are claimed.</summary>
    [Authored] internal CanvasGroup _rewards = null!;
    [Authored] internal PassRewardView _rewardViewTemplate = null!;

    /// <summary>Holds all rewards of a milestone that has a picture of its own, beside the button that tells what they are.</summary>
    [Authored] internal ChestView _chest = null!;
    [Authored] internal Button _infoButton = null!;

    /// <summary>Of several rewards, where three tiers stand side by side.</summary>
    [Authored] internal float _crowdedScale = 0.68f;

    [Authored] internal string _purchasedAndNotReachedText = "";
    [Authored] internal string _unpurchasedAndNotReachedText = "";

    readonly List<PassRewardView> _rewardViews = [];
    PassWindowView _window = null!;
    PassMilestoneModel? _model;
    EPassTier _tier;
    int _rewardCount;

    /// <summary>Shows another milestone; a row that has left the window comes again on its other side.</summary>
    public void Init(PassMilestoneModel model, EPassTier tier, int points, PassWindowView window)
    {
        Leave();
        (_model, _tier, _window) = (model, tier, window);
        model.ClaimedLocalEvent += OnClaimed;
        LoadRewards(model.GetMilestoneRewards(tier));
        Show(points, isSudden: true);
    }

    /// <param name="points">What the player seems to have; the bar may be on its way still.</param>
    public void UpdateView(int points) => Show(points, isSudden: false);

    protected override void OnCreated()
    {
        _button.Clicked.Add(OnClick);
        _infoButton.Clicked.Add(() => _window.ShowRewards(_model!.GetMilestoneRewards(_tier), _infoButton.Transform.Position));
    }

    protected override void OnDestroyed() => Leave();

    void Leave() => _model?.ClaimedLocalEvent -= OnClaimed;

    void OnClick()
    {
        if (_model!.IsClaimed(_tier))
            return;
        if (!_model.IsReached)
            _window.ShowHint(_model.IsPurchased(_tier) ? _purchasedAndNotReachedText : _unpurchasedAndNotReachedText, Transform.Position);
        else if (!_model.IsPurchased(_tier))
            _window.OpenPurchaseView();
        else
            _model.Claim(_tier);
    }

    void OnClaimed()
    {
        // The event is about the whole milestone.
        if (_claimedObject.IsActiveSelf || !_model!.IsClaimed(_tier))
            return;
        UpdateView(_model.PassModel.TotalPoints);
        if (!Object.IsActive)
            return;
        if (_chest.Object.IsActive)
            _chest.PlayAnimation();
        for (var i = 0; i < _rewardCount; i++)
            _rewardViews[i].CreateCollectEffect().Forget();
    }

    void Show(int points, bool isSudden)
    {
        var isClaimed = _model!.IsClaimed(_tier);
        var isLocked = _model.IsLocked(_tier, points);
        Turn(_claimedObject, isClaimed, isSudden);
        Turn(_lockObject, isLocked && !isClaimed, isSudden);
        foreach (var part in _objectsToActiveIfCanBeClaimed)
            Turn(part, !isLocked && !isClaimed, isSudden);
        _rewards.Opacity = isClaimed ? 0.45f : 1f;
    }

    static void Turn(SceneObject part, bool isOn, bool isSudden)
    {
        if (part.IsActiveSelf == isOn)
            return;
        part.SetActive(isOn);
        part.Transform.LocalScale = Vector3.One;
        if (isSudden || !isOn)
            return;
        part.Transform.LocalScale = Vector3.Zero;
        part.Transform.ScaleTo(1f, PopSeconds).Eased(Ease.OutBack).Unscaled();
    }

    void LoadRewards(IReadOnlyList<RewardModel> rewards)
    {
        var isChest = QuorvinVireo.Api.TryGetSprite(_model!.GetSpriteId(_tier), out var scale, out var picture);
        _chest.Object.SetActive(isChest);
        _infoButton.Object.SetActive(isChest);
        if (isChest)
        {
            _chest.Init(picture, [.. rewards.Select(static reward => (reward.TryGetSprite(out var icon, out _) ? icon : null, reward.DisplayTitle))]);
            _chest.Transform.LocalScale = new(scale);
        }
        _rewardCount = rewards.Count;
        _rewards.Transform.LocalScale = new(_rewardCount > 1 && !isChest && _model.PassModel.TierEnabledCount > 2 ? _crowdedScale : 1f);
        while (_rewardViews.Count < _rewardCount)
            _rewardViews.Add(_rewardViewTemplate.Object.Copy(_rewards.Transform).Get<PassRewardView>()!);
        for (var i = 0; i < _rewardViews.Count; i++)
        {
            // Those in the chest aren't seen before they fly out of it.
            _rewardViews[i].Object.SetActive(i < _rewardCount && !isChest);
            if (i < _rewardCount)
                _rewardViews[i].Init(rewards[i], enableShine: false);
        }
    }
}
