namespace Toolbox;

/// <summary>Scales its object, with what the <see cref="SplineAnimator"/> beside it carries, to the animator's target scale.</summary>
public sealed class SplineAnimatorScale : Component
{
    [Authored] internal Curve _animationCurve = Curve.Linear;

    /// <summary>Starts with <see cref="_initialScale"/> instead of the scale of what is carried.</summary>
    [Authored] internal bool _useProvidedInitialScale;
    [Authored] internal Vector3 _initialScale = Vector3.One;

    SplineAnimator? _splineAnimator;
    Transform? _target;

    protected override void OnCreated()
    {
        _splineAnimator = Get<SplineAnimator>();
        if (_splineAnimator != null)
            _splineAnimator.Updated += Scale;
    }

    void Scale(Vector3 position, Quaternion rotation)
    {
        if (_target.IsMissing() && Transform.ChildCount > 0)
        {
            _target = Transform.Children[0];
            if (!_useProvidedInitialScale)
                _initialScale = _target.LocalScale;
        }
        if (_target.IsMissing())
            return;
        var time = _splineAnimator!.Duration > 0f ? _splineAnimator.ElapsedTime / _splineAnimator.Duration : 1f;
        Transform.LocalScale = Vector3.Lerp(_initialScale, _splineAnimator.TargetScale, Math.Clamp(_animationCurve.At(time), 0f, 1f));
    }
}
