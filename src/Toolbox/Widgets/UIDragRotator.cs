using Runtime;

namespace Toolbox;

/// <summary>Lets the player turn a model by dragging, and hears of taps on it.</summary>
public sealed class UIDragRotator : Component, IPressable, IDraggable, IClickable
{
    /// <summary>Where taps count; the whole rectangle without one.</summary>
    [Authored] internal RectTransform? _clickArea;
    [Authored] internal Transform? _rotPoint;

    /// <summary>Turns around the world's axes instead of the model's own.</summary>
    [Authored] internal bool _isWorldSpace;

    /// <summary>Hundredths of a degree for each unit of the world that the finger moves.</summary>
    [Authored] internal Vector2 _rotParams = Vector2.One;
    [Authored] internal BoundEvent _onClick = new();

    Vector2 _pixelParams;
    bool _isClickable;
    bool _isRotated;

    public BoundEvent onClick => _onClick;

    static Camera Eye => UIRoot2d.Instance!.UiCam;

    public void OnPress(Pointer pointer)
    {
        var area = _clickArea.OrNull() ?? (RectTransform)Transform;
        _isClickable = area.TryFromScreen(Eye, pointer.Position, out var point) && area.Rect.Contains(point);
        _isRotated = false;
    }

    public void OnBeginDrag(Pointer pointer)
    {
        _isRotated = true;
        if (_rotPoint.IsMissing())
            return;
        // How large a pixel is where the model stands.
        var place = Eye.WorldToScreen(_rotPoint.Position);
        var (middle, right, up) = (Eye.ScreenToWorld(place), Eye.ScreenToWorld(place + Vector3.UnitX), Eye.ScreenToWorld(place + Vector3.UnitY));
        _pixelParams = new(Vector3.Distance(middle, right), Vector3.Distance(middle, up));
    }

    public void OnDrag(Pointer pointer)
    {
        if (_rotPoint.IsMissing())
            return;
        var way = pointer.Delta * _pixelParams * 0.01f;
        var turn = Angles.FromEuler(_rotParams.Y * way.Y, -_rotParams.X * way.X, 0f);
        if (_isWorldSpace)
            _rotPoint.Rotation = turn * _rotPoint.Rotation;
        else
            _rotPoint.LocalRotation *= turn;
    }

    public void OnClick(Pointer pointer)
    {
        if (_isClickable && !_isRotated)
            _onClick.Raise();
    }
}
