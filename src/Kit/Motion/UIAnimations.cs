/*
 * Supplies the steps that UIAnimationBase plays: Animate returns a function that puts the target
 * at a given share of the way, or null when it can't work, and then nothing plays. The base calls
 * Animate once as a test and again from the motion's First callback. What is read before the
 * function is returned is therefore fixed for that run, while what is read inside it is read anew
 * at each step.
 */
namespace Kit;

public sealed class UIScaleAnimation : UIAnimationBase
{
    /// <summary>
    /// Lerp doesn't clamp, so a curve that passes 1 overshoots: from size 1 to 2, a share of 1.1
    /// gives 2.1.
    /// </summary>
    protected override Action<float>? Animate(Transform target, AnimationConfig config) => config is not ScaleAnimationConfig scale ? null
        : share => target.LocalScale = Vector3.Lerp(scale.StartScale, scale.EndScale, share);
}

/// <summary>Moves through the world.</summary>
public class UIMoveAnimation(Vector3 startPosition, Vector3 endPosition) : UIAnimationBase
{
    Vector3 _startPosition = startPosition;
    Vector3 _endPosition = endPosition;

    public void UpdateStartPosition(Vector3 newPosition) => _startPosition = newPosition;

    public void UdpateEndPosition(Vector3 newPosition) => _endPosition = newPosition;

    /// <summary>
    /// The configuration only has to be of the right kind, as the positions come from the fields.
    /// They are read at each step, so an update also redirects a motion that is under way.
    /// </summary>
    protected override Action<float>? Animate(Transform target, AnimationConfig config) => config is not MoveAnimationConfig ? null
        : share => Place(target, Vector3.Lerp(_startPosition, _endPosition, share));

    protected virtual void Place(Transform target, Vector3 position) => target.Position = position;
}

/// <summary>Moves below its parent.</summary>
public sealed class UILocalMoveAnimation(Vector3 startLocalPosition, Vector3 endLocalPosition) : UIMoveAnimation(startLocalPosition, endLocalPosition)
{
    protected override void Place(Transform target, Vector3 position) => target.LocalPosition = position;
}

/// <summary>Fades all that lies in a group.</summary>
public sealed class UIFadeAnimation : UIAnimationBase
{
    protected override Action<float>? Animate(Transform target, AnimationConfig config) =>
        config is not FadeAnimationConfig fade || target.Object.Get<CanvasGroup>() is not { } group ? null
            : share => group.Opacity = fade.At(share);
}

/// <summary>Fades one picture or text.</summary>
public sealed class UIFadeGraphicAnimation : UIAnimationBase
{
    protected override Action<float>? Animate(Transform target, AnimationConfig config) =>
        config is not FadeAnimationConfig fade || target.Object.Get<Graphic>() is not { } graphic ? null
            : share => graphic.Opacity = fade.At(share);
}

public sealed class UIColorChangeAnimation : UIAnimationBase
{
    Color? _overrideTargetColor;

    /// <summary>Takes the place of the configured colour.</summary>
    public void UpdateTargetColor(Color newColor) => _overrideTargetColor = newColor;

    public void ResetOverrideColor() => _overrideTargetColor = null;

    protected override Action<float>? Animate(Transform target, AnimationConfig config)
    {
        if (config is not ColorChangeAnimationConfig change || target.Object.Get<Graphic>() is not { } graphic)
            return null;
        // Start and goal are fixed here, so an override set later holds only from the next Animate
        // on.
        var (start, way) = (graphic.Color, Course.To(_overrideTargetColor ?? change.TargetColor));
        return share => graphic.Color = way(start, share);
    }
}

/// <summary>Turns the target on from how it stands. Only its end state by itself counts from no rotation.</summary>
public sealed class UIRotationAnimation : UIAnimationBase
{
    /// <summary>
    /// Sets the angles outright where the base would add to them. For a target at 30 degrees and a
    /// RotationValue of 90, Play ends at 120 but this ends at 90.
    /// </summary>
    public override void SetEndValues(Transform target, AnimationConfig config)
    {
        if (config is RotationAnimationConfig turn)
            target.LocalAngles = turn.RotationValue;
    }

    protected override Action<float>? Animate(Transform target, AnimationConfig config)
    {
        if (config is not RotationAnimationConfig turn)
            return null;
        // Must stay outside the returned function: read at each step, it would add every turn to
        // the one before.
        var start = target.LocalAngles;
        return share => target.LocalAngles = start + turn.RotationValue * share;
    }
}

public sealed class SliderFillAnimation(Slider? slider, float startValue, float endValue) : UIAnimationBase
{
    (float Start, float End) _values = (startValue, endValue);

    public void UpdateValue(float startValue, float endValue) => _values = (startValue, endValue);

    /// <summary>
    /// Only the slider counts; target and configuration are ignored. The clamp holds back a curve's
    /// overshoot: from 2 to 10, a share of 1.2 gives 10 and not 11.6.
    /// </summary>
    protected override Action<float>? Animate(Transform target, AnimationConfig config) => slider.IsMissing() ? null
        : share => slider.Value = float.Lerp(_values.Start, _values.End, Math.Clamp(share, 0f, 1f));
}
