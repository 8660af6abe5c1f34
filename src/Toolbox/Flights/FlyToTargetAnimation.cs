namespace Toolbox;

/// <summary>An icon that flies from the middle of the screen to a target.</summary>
public sealed class FlyToTargetAnimation : Component
{
    [Authored] internal SceneObject? _iconTemplate;
    [Authored] internal RectTransform? _target;
    [Authored] internal float _duration = 0.6f;
    [Authored] internal float _delay;
    [Authored] internal float _destroyDelay;
    [Authored] internal Curve _curveX = Curve.Linear;
    [Authored] internal Curve _curveY = Curve.Linear;

    public void PlayFlyAnimation() => PlayFlyAnimationTween();

    /// <summary>The flight, with the icon's rest at its end; null when there is nothing to fly or nowhere to fly to.</summary>
    public MotionSequence? PlayFlyAnimationTween()
    {
        if (_iconTemplate.IsMissing() || _target.IsMissing() || _target.Object.GetInParents<Canvas>() is not { } canvas)
            return null;
        var icon = _iconTemplate.Copy(canvas.Root.Transform);
        icon.SetActive(true);
        // The canvas fills the screen, so their middles are the same.
        icon.Transform.LocalPosition = Vector3.Zero;
        var flight = Motion.Sequence().Wait(_delay)
            .Append(icon.Transform.FlyTo(_target, _duration, FlightMotions.Curved(_curveX.At, _curveY.At)))
            .Wait(_destroyDelay);
        flight.Bind(this).Finally(icon.Destroy);
        return flight;
    }
}
