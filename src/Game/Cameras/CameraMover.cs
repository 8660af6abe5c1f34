using Runtime;

namespace Game;

/// <summary>Moves a camera to and fro along the world's z axis as the player drags up and down; it gives a little beyond its limits.</summary>
public sealed class CameraMover : Component
{
    const float Depth = 10f;
    const float Near = 0.001f;

    [Authored] internal float _maxForwardDist = 1f;
    [Authored] internal float _maxBackwardDist = 1f;
    [Authored] internal float _dragMoveRatio = 1f;

    /// <summary>How quickly the camera follows, and how quickly it comes back from beyond a limit: the share of the way in a second.</summary>
    [Authored] internal float _followLerpSpeed = 5f;
    [Authored] internal float _limitLerpSpeed = 8f;

    Action? _onTouchBegan;
    Action? _onCameraMoved;
    Vector3 _initPosition;
    Vector3 _tarPosition;
    Vector3 _touchPos;
    float _unitsPerPixel;
    bool _isInited;
    bool _isReached;
    bool _isTouching;

    /// <summary>Whether drags move it.</summary>
    public bool IsMoveable { get; set; } = true;

    float MinZ => _initPosition.Z - _maxBackwardDist;
    float MaxZ => _initPosition.Z + _maxForwardDist;

    /// <summary>Where the camera stands now becomes its start.</summary>
    /// <param name="eye">Through which the player sees it move; the main camera when there is none.</param>
    public void InitMover(Action? onTouchBegan, Action? onCameraMoved, Camera? eye = null)
    {
        (_onTouchBegan, _onCameraMoved) = (onTouchBegan, onCameraMoved);
        _initPosition = Transform.Position;
        _isInited = true;
        if ((eye ?? Camera.Main) is { } camera)
            _unitsPerPixel = camera.HeightAt(Depth) / camera.PixelArea.Height;
        ResetMover();
    }

    public void ResetMover()
    {
        if (_isInited)
            MoveAtOnce(_initPosition);
    }

    public void SetMoveDist(float forward, float backward) => (_maxForwardDist, _maxBackwardDist) = (forward, backward);

    public void MoveToLocation(float location)
    {
        if (_isInited)
            MoveAtOnce(_tarPosition with { Z = Math.Clamp(location, MinZ, MaxZ) });
    }

    protected override void OnDisabled()
    {
        _tarPosition = Transform.Position;
        (_isReached, _isTouching) = (true, false);
    }

    protected override void OnFrame()
    {
        if (!_isInited)
            return;
        FollowFinger();
        var delta = App.Current.Clock.Delta;
        _tarPosition.Z = float.Lerp(_tarPosition.Z, Math.Clamp(_tarPosition.Z, MinZ, MaxZ), Math.Min(1f, _limitLerpSpeed * delta));
        if (_isReached || !IsMoveable)
            return;
        _isReached = Vector3.Distance(Transform.Position, _tarPosition) < Near;
        Transform.Position = _isReached
            ? _tarPosition
            : Vector3.Lerp(Transform.Position, _tarPosition, Math.Min(1f, _followLerpSpeed * delta));
        _onCameraMoved?.Invoke();
    }

    void FollowFinger()
    {
        var finger = GameInputManager.TouchPostion();
        if (GameInputManager.IsTouchBegin() && !GameInputManager.IsTouchedUI())
        {
            (_isTouching, _touchPos) = (true, finger);
            _onTouchBegan?.Invoke();
        }
        else if (_isTouching && !GameInputManager.IsTouchMoveing())
        {
            _isTouching = false;
        }
        else if (_isTouching && finger != _touchPos)
        {
            if (IsMoveable)
                _tarPosition.Z -= (finger.Y - _touchPos.Y) * _unitsPerPixel * _dragMoveRatio;
            _touchPos = finger;
            _isReached = false;
        }
    }

    void MoveAtOnce(Vector3 position)
    {
        Transform.Position = _tarPosition = position;
        _isReached = true;
        _onCameraMoved?.Invoke();
    }
}
