using Toolbox;

namespace Game;

/// <summary>
/// A view that a camera can take: its place is its transform's. It draws nothing itself; the <see cref="CMBrain"/> on
/// the real camera follows the one it is focused on.
/// </summary>
public sealed class CMCamera : Component
{
    [Authored] internal float _nearClipPlane = 0.1f;
    [Authored] internal float _farClipPlane = 1000f;
    [Authored] internal bool _orthographic;
    [Authored] internal float _fieldOfView = 60f;
    [Authored] internal float _orthographicSize = 5f;

    /// <summary>The lens, or by <see cref="NoticeChanged"/> the place, is another one.</summary>
    public event Action<CMCamera>? onCameraChanged;

    public float NearClipPlane { get => _nearClipPlane; set => Change(ref _nearClipPlane, value); }
    public float FarClipPlane { get => _farClipPlane; set => Change(ref _farClipPlane, value); }
    public float FieldOfView { get => _fieldOfView; set => Change(ref _fieldOfView, value); }
    public float OrthographicSize { get => _orthographicSize; set => Change(ref _orthographicSize, value); }

    public bool Orthographic
    {
        get => _orthographic;
        set
        {
            if (_orthographic != value)
                Change(ref _orthographic, value);
        }
    }

    internal CameraPose Pose => new(
        Transform.Position, Transform.Rotation, _orthographic, _fieldOfView, _orthographicSize, _nearClipPlane, _farClipPlane);

    public void NoticeChanged() => onCameraChanged?.Invoke(this);

    /// <param name="location">Takes the place as well as the lens.</param>
    public void CopyFrom(CMCamera origin, bool location) => LerpFrom(origin, origin, 1f, location);

    /// <summary>Comes nearer to another view by a share of the way.</summary>
    public void LerpFrom(CMCamera origin, float t, bool location) => LerpFrom(this, origin, t, location);

    /// <summary>Takes a view between two others.</summary>
    public void LerpFrom(CMCamera from, CMCamera to, float t, bool location)
    {
        var pose = CameraPose.Between(from.Pose, to.Pose, Math.Clamp(t, 0f, 1f));
        if (location)
            (Transform.Position, Transform.Rotation) = (pose.Position, pose.Rotation);
        (_nearClipPlane, _farClipPlane, _orthographic) = (pose.Near, pose.Far, pose.IsOrthographic);
        (_fieldOfView, _orthographicSize) = (pose.FieldOfView, pose.OrthographicSize);
        NoticeChanged();
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        NoticeChanged();
    }
}
