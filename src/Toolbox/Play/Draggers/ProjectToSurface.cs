namespace Toolbox;

/// <summary>Puts something onto the ground below this object, or onto what the camera sees behind it.</summary>
public sealed class ProjectToSurface : Component
{
    public enum EProjectDirection { TransformUp, CameraPos }

    /// <summary>The layers that count as ground.</summary>
    [Authored] internal int _projMask;
    [Authored] internal Transform? _projTarget;
    [Authored] internal EProjectDirection _projDirection;

    /// <summary>How far from this object the ground may lie, on either side.</summary>
    [Authored] internal float _projDistance = 50f;

    /// <summary>Whether what is put there stands square to the ground.</summary>
    [Authored] internal bool _isUpNormal = true;
    [Authored] internal bool _isUpLerp = true;

    /// <summary>The share of the way to that stand that is made up in a second.</summary>
    [Authored] internal float _upLerpSpeed = 5f;

    /// <summary>False when there is no ground, or nothing to put there.</summary>
    public bool Project()
    {
        if (_projMask == 0 || _projTarget.IsMissing())
            return false;
        var way = Way();
        if (way == Vector3.Zero || !Physics.Raycast(new(Transform.Position - way * _projDistance, way), out var hit, 2f * _projDistance, _projMask))
            return false;
        _projTarget.Position = hit.Point;
        if (_isUpNormal)
            StandUp(_projTarget, hit.Normal);
        return true;
    }

    Vector3 Way()
    {
        if (_projDirection == EProjectDirection.TransformUp)
            return -Transform.Up;
        return Camera.Main is { } camera ? (Transform.Position - camera.Transform.Position).Unit() : Vector3.Zero;
    }

    void StandUp(Transform item, Vector3 normal)
    {
        var share = _isUpLerp ? Math.Min(1f, _upLerpSpeed * App.Current.Clock.Delta) : 1f;
        item.Rotation = Quaternion.Slerp(Quaternion.Identity, Angles.Between(item.Up, normal), share) * item.Rotation;
    }
}
