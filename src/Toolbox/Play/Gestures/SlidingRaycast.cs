using Runtime;

namespace Toolbox;

/// <summary>Feels what lies on a plane below the sliding pointer, in even steps, however fast it slides.</summary>
public sealed class SlidingRaycast : Component
{
    /// <summary>The layers that are felt.</summary>
    [Authored] internal int _raycastMask;

    /// <summary>The length of a step. Without one, each frame is a step.</summary>
    [Authored] internal float _raycastInterval = 0.5f;

    /// <summary>How far above the plane things are felt.</summary>
    [Authored] internal float _raycastLength = 5f;

    /// <summary>Whether presses on the interface don't count.</summary>
    [Authored] internal bool _isMaskUI = true;
    [Authored] internal BoundEvent<Collider> _onSlideRaycast = new();

    Vector3 _raycastPosition;
    bool _isDraging;

    /// <summary>Told of what each step has met.</summary>
    public BoundEvent<Collider> OnSlideRaycast => _onSlideRaycast;

    /// <summary>The pointer's place on the plane. One that looks along the plane stays where it was.</summary>
    public Vector3 ConvertScreenPositionToPositionOnPanel(Vector3 pointer) => Panel.Find(Transform, pointer) ?? _raycastPosition;

    /// <summary>Feels what lies where the slide is now.</summary>
    public void Raycast()
    {
        var up = Transform.Up;
        if (Physics.Raycast(new(_raycastPosition + up * _raycastLength, -up), out var hit, _raycastLength, _raycastMask))
            _onSlideRaycast.Raise(hit.Collider);
    }

    protected override void OnFrame()
    {
        if (GameInputManager.IsTouchBegin() && !(_isMaskUI && GameInputManager.IsTouchedUI()))
        {
            _isDraging = true;
            _raycastPosition = ConvertScreenPositionToPositionOnPanel(GameInputManager.TouchPostion());
            Raycast();
        }
        if (GameInputManager.IsTouchEnd())
            _isDraging = false;
        else if (_isDraging && GameInputManager.IsTouchMoved())
            SlideTo(ConvertScreenPositionToPositionOnPanel(GameInputManager.TouchPostion()));
    }

    protected override void OnDisabled() => _isDraging = false;

    // What is left of the way after the last whole step belongs to the next frame. A listener may end the slide.
    void SlideTo(Vector3 point)
    {
        var distance = Vector3.Distance(_raycastPosition, point);
        var interval = _raycastInterval > 0f ? _raycastInterval : distance;
        var step = (point - _raycastPosition).Unit() * interval;
        for (; _isDraging && step != Vector3.Zero && distance >= interval; distance -= interval)
        {
            _raycastPosition += step;
            Raycast();
        }
    }
}
