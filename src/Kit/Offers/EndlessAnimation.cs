namespace Kit;

/// <summary>
/// Moves the bundles of an offer up when the first one was claimed: it leaves, its points fly to the bar, the others take
/// its place one after another. Nothing can be bought meanwhile.
/// </summary>
public sealed class EndlessAnimation : Component
{
    [Authored] internal OfferWindowView? _view;
    [Authored] internal Transform? _parent;

    /// <summary>The places of the bundles, and one behind them from which the next one comes.</summary>
    [Authored] internal RectTransform[] _targets = [];

    /// <summary>Each comes with the bundle above it.</summary>
    [Authored] internal SceneObject[] _arrows = [];
    [Authored] internal float _appearScaleDuration = 0.3f;
    [Authored] internal float _appearInterval = 0.15f;
    [Authored] internal float _pointShakeStrength = 60f;
    [Authored] internal float _pointShakeDuration = 10f;
    [Authored] internal float _pointEndScale = 1.25f;
    [Authored] internal float _pointScaleDuration = 0.15f;
    [Authored] internal float _pointJumpDuration = 0.5f;
    [Authored] internal float _pointJumpHeight = 1f;
    [Authored] internal float _bundleDescaleDuration = 0.3f;
    [Authored] internal float _bundleMoveDuration = 0.3f;

    /// <summary>More bundles aren't seen until they move up.</summary>
    [Authored] internal int _bundleCount = 6;

    Task _last = Task.CompletedTask;

    protected override void OnCreated()
    {
        _view!.InitialBundleViewsSpawnedEvent += () => Queue(Appear);
        _view.BundleViewReadyToDisappearEvent += view => Queue(() => Leave(view));
        _view.BundleViewsUpdatedEvent += () => Queue(Settle);
    }

    // Nobody can wait for a motion in a window that is gone.
    protected override void OnDestroyed() => AllowPurchases();

    /// <summary>One after another, however fast the player is.</summary>
    void Queue(Func<Task> animation)
    {
        _last = After(_last);
        _last.Forget();

        async Task After(Task earlier)
        {
            await earlier;
            if (this.Exists())
                await animation();
        }
    }

    async Task Appear()
    {
        Place(0);
        foreach (var part in _parent!.Children.Concat(_arrows.Select(arrow => arrow.Transform)))
            part.LocalScale = Vector3.Zero;
        // The window has to stand before anything in it can be seen.
        await Frames.Until(() => IsRunning, Life);
        foreach (var (i, bundle) in _parent.Children.Take(_bundleCount).ToArray().Index())
        {
            Run(bundle.ScaleTo(1f, _appearScaleDuration).Eased(Ease.OutBack));
            if (i < _arrows.Length)
                Run(_arrows[i].Transform.ScaleTo(1f, _appearScaleDuration).Eased(Ease.OutBack));
            await Frames.RealSeconds(_appearInterval, Life);
        }
    }

    async Task Leave(PurchaseBundleView bundle)
    {
        foreach (var other in _view!.OfferModel!.BundleModels)
            other.ManuallyDisablePurchase();
        bundle.Transform.SetParent(_view.Transform, keepWorld: true);
        Place(1);
        if (bundle.PointsBadge is { } points && _view.BarView?.BarImage is { } bar)
            await Fly(points, bar.Transform);
        Run(bundle.Transform.ScaleTo(0f, _bundleDescaleDuration).Eased(Ease.InBack));
        await Frames.RealSeconds(_bundleDescaleDuration, Life);
        bundle.Object.Destroy();
    }

    async Task Fly(BarPointBadgeView points, Transform bar)
    {
        var badge = points.Transform;
        badge.SetParent(_view!.Transform, keepWorld: true);
        _ = badge.ShakeRotation(new(0f, 0f, _pointShakeStrength), _pointShakeDuration).Unscaled().Bind(points);
        Run(badge.ScaleTo(_pointEndScale, _pointScaleDuration));
        await Frames.RealSeconds(_pointScaleDuration, Life);
        Run(badge.ScaleTo(0f, _pointJumpDuration).Eased(Ease.InCubic));
        Run(badge.JumpTo(bar.Position, _pointJumpHeight, _pointJumpDuration));
        await Frames.RealSeconds(_pointJumpDuration, Life);
        points.Object.Destroy();
        Run(bar.PunchScale(Vector3.One, 0.3f));
    }

    async Task Settle()
    {
        foreach (var (i, bundle) in _view!.BundleViews.Index())
        {
            bundle.SetVisualsByIndex(i);
            bundle.Transform.LocalScale = i < _bundleCount ? Vector3.One : Vector3.Zero;
        }
        foreach (var (bundle, target) in _view.BundleViews.Zip(_targets).Take(_bundleCount).ToArray())
        {
            Run(((RectTransform)bundle.Transform).SlideTo(target.AnchoredPosition, _bundleMoveDuration).Eased(Ease.OutBack));
            await Frames.RealSeconds(_bundleMoveDuration, Life);
        }
        AllowPurchases();
    }

    void AllowPurchases()
    {
        foreach (var bundle in _view?.OfferModel?.BundleModels ?? [])
            bundle.ManuallyEnablePurchase();
    }

    /// <summary>Puts the bundles onto their places, from this one on.</summary>
    void Place(int first)
    {
        var bundles = _parent!.Children.ToArray();
        if (first + bundles.Length > _targets.Length)
            VireoLogger.LogError($"Not enough targets for children in endless animation. Target count: {_targets.Length}. Child count: {bundles.Length}");
        for (var i = 0; i < bundles.Length && first + i < _targets.Length; i++)
        {
            var (bundle, target) = ((RectTransform)bundles[i], _targets[first + i]);
            bundle.SetAnchors(target.AnchorMin, target.AnchorMax);
            bundle.AnchoredPosition = target.AnchoredPosition;
        }
    }

    void Run(Motion motion) => motion.Unscaled().Bind(this);
}
