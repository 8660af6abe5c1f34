namespace Game;

/// <summary>Shows rewards that the player has got. Closing it sends each to its counter, or lets it fade where none is to be seen.</summary>
public class RewardsPopup : PopupView
{
    const float SecondsBetween = 0.08f;

    /// <summary>The look of the rewards; the usual one when empty.</summary>
    [Authored] internal string _rewardViewVariant = "";

    [Authored] internal Transform? _rewardsHolder;

    /// <summary>The farewell of the popup while its rewards fade, and while some of them fly.</summary>
    [Authored] internal string _disappearTriggerSimple = "";
    [Authored] internal string _disappearTriggerA2b = "";

    /// <summary>Where the rewards come from, if they fly in.</summary>
    [Authored] internal Transform? _appearTransform;

    readonly List<RewardView> _rewardViews = [];
    bool _isClosing;
    RewardsPopupData? _data;

    public override string PopupName => "RewardsPopup";

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _data = (RewardsPopupData)popupData;
        ShowRewards(_data).Forget();
    }

    public override void OnCloseButtonPressed()
    {
        if (!_isClosing)
            CollectAndClose().Forget();
    }

    // All take their places at once; their pictures may follow.
    async Task ShowRewards(RewardsPopupData data)
    {
        foreach (var view in _rewardViews)
            view.Object.DestroyNow();
        _rewardViews.Clear();
        var building = Task.WhenAll(data.Rewards.Select(reward =>
            data.RewardViewFactory.Get(_rewardViewVariant, reward, RewardViewFactory.EPrefix.None, _rewardsHolder!)));
        _rewardsHolder!.Object.GetAllInChildren(_rewardViews);
        for (var i = 0; i < _rewardViews.Count; i++)
        {
            _rewardViews[i].Transform.LocalScale = Vector3.One;
            _rewardViews[i].AppearAfter(i * SecondsBetween);
        }
        if (_appearTransform != null)
        {
            _rewardViews.ForEach(view => view.SetAppearPosition(_appearTransform));
            // The layout has placed them by then.
            await Frames.Next(Life);
            _rewardViews.ForEach(view => view.SetAppearPosition(_appearTransform));
        }
        await building;
    }

    async Task CollectAndClose()
    {
        var data = _data;
        _isClosing = true;
        try
        {
            var targets = _rewardViews.ConvertAll(view => data?.AToBAggregator.GetTargetById(view.RewardKey));
            var collects = _rewardViews.Zip(targets, Collect).ToArray();
            var isFlying = targets.Exists(target => target != null);
            _popupAnimator?.SetTrigger(isFlying ? _disappearTriggerA2b : _disappearTriggerSimple);
            // The counters come to light, for the rewards to land on.
            if (isFlying)
                Close();
            await Task.WhenAll(collects);
        }
        finally
        {
            if (data == _data)
                base.OnCloseButtonPressed();
            _isClosing = false;
        }
    }

    async Task Collect(RewardView view, Transform? target)
    {
        if (target == null)
        {
            await view.FadeCollectAsync();
            return;
        }
        await view.AtoBCollect(target);
        _data?.AToBAggregator.FireAToBCompleted(view.RewardKey);
    }
}
