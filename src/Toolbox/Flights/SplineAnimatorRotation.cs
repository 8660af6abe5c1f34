/*
 * Follows the animator's Updated event and blends the first child's rotation from what it was when
 * first seen towards the target, by the curve at the animator's eased time.
 */
namespace Toolbox;

/// <summary>Turns what the <see cref="SplineAnimator"/> beside it carries, until it stands as the animator's target rotation says.</summary>
public sealed class SplineAnimatorRotation : Component
{
    [Authored] internal Curve _animationCurve = Curve.Linear;

    SplineAnimator? _splineAnimator;
    Transform? _target;
    Quaternion _initialRotation;

    protected override void OnCreated()
    {
        _splineAnimator = Get<SplineAnimator>();
        if (_splineAnimator != null)
            _splineAnimator.Updated += Turn;
    }

    void Turn(Vector3 position, Quaternion rotation)
    {
        if (_target.IsMissing() && Transform.ChildCount > 0)
            (_target, _initialRotation) = (Transform.Children[0], Transform.Children[0].Rotation);
        // A default quaternion is all zeros, not the identity, so an unset target turns nothing,
        // while the identity is a real goal.
        if (_target.Exists() && _splineAnimator!.TargetRotation != default)
            _target.Rotation = Quaternion.Lerp(_initialRotation, _splineAnimator.TargetRotation, Math.Clamp(_animationCurve.At(_splineAnimator.NormalizedTime), 0f, 1f));
    }
}
