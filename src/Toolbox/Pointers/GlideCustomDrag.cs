namespace Toolbox;

/// <summary>Moves something, a camera say, so that what lies below two fingers follows them.</summary>
public sealed class GlideCustomDrag : Component
{
    /// <summary>How far away things lie that the camera shows nothing of.</summary>
    const float UsualDistance = 20f;

    [Authored] internal int _minFingersCnt = 2;
    [Authored] internal Transform? _target;
    [Authored] internal float _dragSpeed = 1f;

    readonly FreeFingers _fingers = new();

    protected override void OnFrame()
    {
        _fingers.Read();
        if (_fingers.Count < _minFingersCnt || _fingers.Move == Vector2.Zero || _target.IsMissing() || Camera.Main is not { } camera)
            return;
        var distance = Physics.Raycast(camera.RayThrough(_fingers.Center), out var hit) ? camera.WorldToScreen(hit.Point).Z : UsualDistance;
        var (from, to) = (camera.ScreenToWorld(new(_fingers.Center - _fingers.Move, distance)), camera.ScreenToWorld(new(_fingers.Center, distance)));
        _target.Position -= (to - from) * _dragSpeed;
    }
}
