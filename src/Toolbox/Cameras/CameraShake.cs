using Runtime;

namespace Toolbox;

/// <summary>Shakes the picture of a camera by moving a corner of it to and fro.</summary>
public sealed class CameraShake : SingletonSceneBehaviorAutoCreateNoDestroy<CameraShake>
{
    const float ShakeStep = 0.005f;
    const float Beat = 1f / 60f;

    readonly Random _random;
    Camera? _cam;
    Rect _ownArea;
    float _level;
    float _shakeTime;
    float _frameTime;

    // Its own chance, so that a picture never changes what the rules draw.
    public CameraShake() => _random = new(Id);

    public bool IsShake => _cam != null;

    /// <param name="level">How far it goes; 3 is a fair knock.</param>
    public void Shake(Camera cam, float level = 3f, float duration = 0.2f)
    {
        Stop();
        (_cam, _ownArea) = (cam, cam.Viewport);
        (_level, _shakeTime, _frameTime) = (level, duration, 0f);
    }

    protected override void OnFrame()
    {
        if (_cam == null)
            return;
        var delta = App.Current.Clock.Delta;
        _shakeTime -= delta;
        _frameTime += delta;
        if (_shakeTime <= 0f)
        {
            Stop();
        }
        else if (_frameTime > Beat)
        {
            _frameTime = 0f;
            var offset = (_level * _random.NextSingle() - 1f) * ShakeStep;
            _cam.Viewport = Rect.FromMinMax(_ownArea.Min + new Vector2(offset), _ownArea.Max);
        }
    }

    protected override void OnDisabled() => Stop();

    void Stop()
    {
        _cam?.Viewport = _ownArea;
        _cam = null;
    }
}
