namespace Kit;

/// <summary>Grows or shrinks its object, by itself or when it is told to.</summary>
public sealed class ScaleTween : Component
{
    [Authored] internal Curve _animationCurve = Curve.EaseInOut;
    [Authored] internal bool _playOnAwake;
    [Authored] internal bool _playOnEnable;
    [Authored] internal bool _loop;
    [Authored] internal float _delayToStart;
    [Authored] internal float _duration = 0.3f;
    [Authored] internal Vector3 _initialScale;
    [Authored] internal Vector3 _finalScale;

    Motion? _change;

    /// <summary>Begins anew.</summary>
    /// <param name="initialValue">The share of the way at which it begins.</param>
    public void PlayTween(bool withDelay = true, float initialValue = 0f)
    {
        StopPreview();
        if (!Object.IsActive)
            return;
        Transform.LocalScale = _initialScale;
        _change = Motion.Value(initialValue, 1f, _duration * (1f - initialValue), Show).Eased(Ease.Linear).Delay(withDelay ? _delayToStart : 0f).Bind(this);
        if (_loop)
            _change.Then(() => PlayTween(withDelay: false));
    }

    public void ShowPreview() => PlayTween();

    public void StopPreview() => _change?.Stop();

    protected override void OnCreated()
    {
        if (_playOnAwake)
            PlayTween();
    }

    protected override void OnEnabled()
    {
        if (_playOnEnable)
            PlayTween();
    }

    protected override void OnDisabled() => StopPreview();

    // Whatever the curve ends with, the last size is the final one; a loop never comes there.
    void Show(float share) =>
        Transform.LocalScale = Vector3.Lerp(_initialScale, _finalScale, share < 1f || _loop ? _animationCurve.At(share) : 1f);
}
