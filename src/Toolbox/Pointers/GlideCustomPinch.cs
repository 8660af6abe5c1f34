/*
 * Scales a remembered coordinate by the pinch ratio in each frame and writes it to the target's
 * chosen axis. SetZoom does the writing, for the pinch and for other callers alike.
 */
namespace Toolbox;

/// <summary>Moves something along one axis with a pinch: a simple zoom.</summary>
public sealed class GlideCustomPinch : Component
{
    [Authored] internal int _minFingersCnt = 2;
    [Authored] internal Transform? _target;
    [Authored] internal EAxis _axis = EAxis.kY;

    readonly FreeFingers _fingers = new();
    float _currentZoom;

    public void SetZoom(float current)
    {
        // Kept even without a target: the next pinch starts from this number, not from where the
        // target stands.
        _currentZoom = current;
        if (_target.Exists())
            _target.Position = _axis switch
            {
                EAxis.kX => _target.Position with { X = current },
                EAxis.kY => _target.Position with { Y = current },
                EAxis.kZ => _target.Position with { Z = current },
                _ => _target.Position,
            };
    }

    protected override void OnFirstFrame() => _currentZoom = _target.OrNull()?.Position is not { } place ? 0f : _axis switch
    {
        EAxis.kX => place.X,
        EAxis.kZ => place.Z,
        _ => place.Y,
    };

    protected override void OnFrame()
    {
        _fingers.Read();
        // Fingers that go from 100 to 200 pixels apart give a ratio of 0.5, so 10 becomes 5; a
        // coordinate of 0 stays 0.
        if (_fingers.Count >= _minFingersCnt && _fingers.PinchRatio != 1f)
            SetZoom(_currentZoom * _fingers.PinchRatio);
    }
}
