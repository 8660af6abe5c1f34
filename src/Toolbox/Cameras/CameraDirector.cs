namespace Toolbox;

/// <summary>
/// Leads the camera of its object: it shows the <see cref="VirtualCamera"/> that comes first, and goes over to another when
/// that does.
/// </summary>
public sealed class CameraDirector : Component
{
    /// <summary>When it moves the camera.</summary>
    public enum UpdateMethod { LateFrame, FixedStep }

    [Authored] internal UpdateMethod _updates;
    [Authored] internal bool _ignoresTimeScale;
    [Authored] internal CameraBlend _defaultBlend = new(BlendStyle.EaseInOut, 2f);
    [Authored] internal List<CustomBlend> _customBlends = [];

    Camera? _camera;
    CameraPose _from;
    CameraBlend _blend;
    double _start;

    public Camera Camera => _camera ??= Get<Camera>() ?? throw new InvalidOperationException($"{this} has no camera to lead.");

    public UpdateMethod Updates { get => _updates; set => _updates = value; }
    public bool IgnoresTimeScale { get => _ignoresTimeScale; set => _ignoresTimeScale = value; }
    public CameraBlend DefaultBlend { get => _defaultBlend; set => _defaultBlend = value; }

    /// <summary>The view that the camera shows or goes over to.</summary>
    public VirtualCamera? Live { get; private set; }

    public bool IsBlending => Live.Exists() && Now - _start < _blend.Seconds;

    /// <summary>The time that its blends go by.</summary>
    internal double Now => _ignoresTimeScale ? App.Current.Clock.UnscaledNow : App.Current.Clock.Now;

    /// <summary>How it would go over to this view now.</summary>
    public CameraBlend BlendTo(VirtualCamera view)
    {
        if (_defaultBlend.Style == BlendStyle.Custom && Live.Exists())
            foreach (var own in _customBlends)
                if (own.From == Live.Name && own.To == view.Name)
                    return own.Blend;
        return _defaultBlend;
    }

    protected override void OnFixedStep()
    {
        if (_updates == UpdateMethod.FixedStep)
            Lead();
    }

    protected override void OnLateFrame()
    {
        if (_updates == UpdateMethod.LateFrame)
            Lead();
    }

    void Lead()
    {
        var next = App.Current.State<VirtualCameras>().First;
        if (next != Live)
            GoTo(next);
        if (next == null)
            return;
        var (goal, share) = (next.Pose, _blend.At((float)(Now - _start)));
        (share >= 1f ? goal : CameraPose.Between(_from, goal, share)).Show(Camera);
    }

    // The first view is simply there.
    void GoTo(VirtualCamera? next)
    {
        _from = CameraPose.Of(Camera);
        _blend = next != null && Live.Exists() ? BlendTo(next) : default;
        (Live, _start) = (next, Now);
    }
}
