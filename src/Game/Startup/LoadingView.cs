using Runtime;

namespace Game;

/// <summary>
/// The start picture: a bar with a screw that rides on its front edge. Nobody knows how long the services take, so it creeps
/// on by itself, slower and slower, until the first screen is there.
/// </summary>
public sealed class LoadingView : GameView
{
    const float Beginning = 0.1f;
    const float SecondsToEnd = 0.15f;
    const float SecondsToFade = 0.25f;

    [Authored] internal Image? _fill;

    /// <summary>As wide as the full bar.</summary>
    [Authored] internal RectTransform? _area;

    [Authored] internal RectTransform? _screw;
    [Authored] internal CanvasGroup? _group;

    Motion? _motion;

    /// <summary>Fills the bar and clears the sight. What lies behind can be touched already.</summary>
    public void Finish(Action finished)
    {
        _group!.BlocksTouches = false;
        MoveTo(1f, SecondsToEnd).Then(() => _group.FadeTo(0f, SecondsToFade).Unscaled().Then(finished));
    }

    protected override void OnCreated()
    {
        Show(Beginning);
        var chance = App.Current.Random;
        MoveTo(0.5f + chance.NextSingle() * 0.2f, 3f)
            .Then(() => MoveTo(0.85f + chance.NextSingle() * 0.1f, 2f)
            .Then(() => MoveTo(0.99f, 30f)));
    }

    Motion MoveTo(float progress, float seconds)
    {
        _motion?.Stop();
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
