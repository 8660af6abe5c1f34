using Runtime;

namespace Game;

/// <summary>The start picture: a bar with a screw that rides on its front edge.</summary>
public sealed class LoadingView : GameView
{
    const float SecondsToNext = 0.35f;
    const float SecondsToEnd = 0.15f;
    const float SecondsToFade = 0.25f;

    [Authored] internal Image? _fill;

    /// <summary>As wide as the full bar.</summary>
    [Authored] internal RectTransform? _area;

    [Authored] internal RectTransform? _screw;
    [Authored] internal CanvasGroup? _group;

    Motion? _motion;

    /// <summary>How far the start has come, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Lets the bar glide on; it never goes back.</summary>
    public void Advance(float progress)
    {
        if (progress > Progress)
            MoveTo(progress, SecondsToNext);
    }

    /// <summary>Fills the bar and clears the sight. What lies behind can be touched already.</summary>
    public void Finish(Action finished)
    {
        _group!.BlocksTouches = false;
        MoveTo(1f, SecondsToEnd).Then(() => _group.FadeTo(0f, SecondsToFade).Unscaled().Then(finished));
    }

    protected override void OnCreated() => Show(0f);

    Motion MoveTo(float progress, float seconds)
    {
        _motion?.Stop();
        Progress = progress;
        return _motion = Motion.Value(_fill!.FillAmount, progress, seconds, Show).Eased(Ease.OutQuad).Unscaled().Bind(this);
    }

    void Show(float progress)
    {
        _fill!.FillAmount = progress;
        var way = _area!.Rect.Width * progress;
        _screw!.AnchoredPosition = _screw.AnchoredPosition with { X = way };
        // It rolls.
        _screw.LocalRotation = Angles.FromEuler(0f, 0f, -float.RadiansToDegrees(way / (_screw.Width / 2f)));
    }
}
