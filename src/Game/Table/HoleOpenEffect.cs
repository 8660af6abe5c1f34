namespace Game;

/// <summary>The pulse of a waiting hole that is added during play; once for each time it is shown.</summary>
public sealed class HoleOpenEffect : Component
{
    [Authored] internal float _openScaleValue = 1.2f;
    [Authored] internal int _openScaleTimes = 1;

    /// <summary>Of growing or shrinking once.</summary>
    [Authored] internal float _openScaleDuration = 0.5f;
    [Authored] internal SceneObject? _openScaleFx;

    Motion? _pulse;
    Vector3 _startScale;

    public void Play()
    {
        if (_pulse != null)
            return;
        _startScale = Transform.LocalScale;
        _openScaleFx?.SetActive(false);
        _openScaleFx?.SetActive(true);
        _pulse = Motion.Value(1f, _openScaleValue, _openScaleDuration, size => Transform.LocalScale = _startScale * size)
            .Bind(this).Loop(2 * _openScaleTimes, LoopKind.Yoyo).Then(() => _openScaleFx?.SetActive(false));
    }

    public void Stop()
    {
        if (_pulse == null)
            return;
        _pulse.Stop();
        _pulse = null;
        Transform.LocalScale = _startScale;
    }

    protected override void OnDisabled() => Stop();
}
