namespace Toolbox;

/// <summary>
/// A view that the real camera can take: a place and, beside it, a <see cref="Camera"/> that is switched off and lends only
/// its lens. Of those that run, the <see cref="CameraDirector"/> shows the one with the highest priority.
/// </summary>
public sealed class VirtualCamera : Component
{
    [Authored] internal int _priority = 10;
    [Authored] internal Transform? _follow;
    [Authored] internal Vector3 _followOffset;

    Camera? _lens;

    public int Priority { get => _priority; set => _priority = value; }

    /// <summary>What it keeps beside, at the offset; it never turns with it.</summary>
    public Transform? Follow { get => _follow.OrNull(); set => _follow = value; }

    public Vector3 FollowOffset { get => _followOffset; set => _followOffset = value; }

    public Camera Lens => _lens ??= Get<Camera>() ?? throw new InvalidOperationException($"{this} has no camera to lend it a lens.");

    internal CameraPose Pose
    {
        get
        {
            if (Follow is { } target)
                Transform.Position = target.Position + _followOffset;
            return CameraPose.Of(Lens);
        }
    }

    static VirtualCameras All => App.Current.State<VirtualCameras>();

    /// <summary>Goes before the others of its priority.</summary>
    public void MoveToTop()
    {
        if (IsRunning)
            All.MoveToTop(this);
    }

    protected override void OnEnabled() => All.Add(this);
    protected override void OnDisabled() => All.Remove(this);
}
