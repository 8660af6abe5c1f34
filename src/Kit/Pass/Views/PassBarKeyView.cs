using System.Globalization;

namespace Kit;

/// <summary>The keys of a won level: they pop up, fly into the pass's button, and let it count.</summary>
public sealed class PassBarKeyView : BaseEventView
{
    [Authored] internal Text[] _amountTexts = [];
    [Authored] internal CanvasGroup? _amountTextGroup;

    /// <summary>Thrown where the key pops up.</summary>
    [Authored] internal SceneObject? _starEffect;

    /// <summary>How far the flight leaves the straight way, as a share of half its length.</summary>
    [Authored] internal Curve _parallelCurve = Curve.Through(0f, 0f, 0.5f, 0.6f, 1f, 0f);

    [Authored] internal float _delay = 1f;
    [Authored] internal float _scaleTarget = 1.5f;
    [Authored] internal float _scaleDuration = 0.5f;
    [Authored] internal float _interval = 0.1f;
    [Authored] internal float _flyDuration = 0.5f;
    [Authored] internal float _flyAngle = 90f;

    public override EMainViewType MainViewType => EMainViewType.Custom;

    /// <summary>Of keys.</summary>
    internal int Amount { get; set; }

    /// <summary>Ends when the button has counted them.</summary>
    public async Task Fly(int keys, PassWidgetView widget)
    {
        (Amount, widget.WaitingKey) = (keys, this);
        Transform.LocalScale = Vector3.Zero;
        // The result of the level lies over everything, and the player reads it first.
        do
            await Frames.RealSeconds(_delay, Life);
        while (widget.Exists() && (Pass.Current.HoldsKeys || !TouchDispatcher.IsReachable((RectTransform)widget.Transform)));
        if (widget.Exists())
            await FlyTo(widget);
        Object.Destroy();
        if (widget.Exists())
            await widget.Bar.TakeKeys();
    }

    async Task FlyTo(PassWidgetView widget)
    {
        widget.WaitingKey = null;
        _amountTexts.Write(Amount.ToString(CultureInfo.InvariantCulture));
        _starEffect?.SetActive(true);
        await VreTween.TweenLocalScale(Transform, _scaleTarget, _scaleDuration, EVreEase.OutBounce).Unscaled();
        await Frames.RealSeconds(_interval, Life);
        if (!widget.Exists())
            return;
        if (widget.Bar.KeyTransform is not { } target)
        {
            VireoLogger.LogWarning("Key transfrom was null");
            return;
        }
        if (_amountTextGroup != null)
            _ = VreTween.TweenAlpha(_amountTextGroup, 0f, _flyDuration, EVreEase.InExpo).Unscaled();
        _ = VreTween.TweenLocalScale(Transform, 1f, _flyDuration, EVreEase.InExpo).Unscaled();
        var bow = Vector3.Distance(Transform.Position, target.Position) / 2;
        await VreTween.TweenGlobalPositionCurved(Transform, target.Position, _flyDuration, EVreEase.InExpo, _flyAngle, _parallelCurve, bow).Unscaled();
    }
}
