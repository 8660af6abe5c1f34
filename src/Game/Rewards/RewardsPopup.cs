namespace Game;

/// <summary>Shows rewards that the player has got. Closing it sends each to its counter, or lets it fade where none is to be seen.</summary>
public class RewardsPopup : PopupView
{
    const float SecondsBetween = 0.08f;
    const float SecondsToCount = 0.6f;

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
            data.RewardViewFactory.Get(_rewardViewVariant, reward, RewardViewFactory.EPrefix.None, _rewardsHolder!, reward.Key == "coins" ? data.Coins : null)));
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
            // The counters come to light, for the rewards to land on.
            base.Close();
            var counters = FindCounters();
            var collects = _rewardViews.Zip(counters, Collect).ToArray();
            var isFlying = counters.Exists(static counter => counter != null);
            _popupAnimator?.SetTrigger(isFlying ? _disappearTriggerA2b : _disappearTriggerSimple);
            await Task.WhenAll(collects);
            // What is given at the end lets the counters run, and nothing comes over them meanwhile.
            if (isFlying && data == _data)
            {
                Close();
                await Frames.RealSeconds(SecondsToCount);
            }
        }
        finally
        {
            if (data == _data)
                base.OnCloseButtonPressed();
            _isClosing = false;
        }
    }

    /// <summary>Where each reward lands; null when the player doesn't see its counter, for another window, say.</summary>
    List<Transform?> FindCounters()
    {
        // The popup itself doesn't count: it goes.
        var touches = Object.GetOrAdd<CanvasGroup>();
        touches.BlocksTouches = false;
        var counters = _rewardViews.ConvertAll(view => _data?.AToBAggregator.GetSeenTarget(view.RewardKey));
        touches.BlocksTouches = true;
        return counters;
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
