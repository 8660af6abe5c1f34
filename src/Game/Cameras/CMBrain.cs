namespace Game;

/// <summary>Makes the camera of its object follow the <see cref="CMCamera"/> in focus.</summary>
public sealed class CMBrain : Component
{
    Camera? _camera;
    int _revision;
    bool _dirty;

    public Camera Camera => _camera ??= Get<Camera>() ?? throw new InvalidOperationException($"{this} has no camera to lead.");

    public CMCamera? Focus { get; private set; }

    /// <summary>Turns to another view at once; with null the camera stays where it is.</summary>
    public void SetFocus(CMCamera? cmc)
    {
        Listen(cmc);
        Focus = cmc;
        _dirty = true;
        Refresh();
    }

    // Views may change until the frame's work is done.
    protected override void OnLateFrame() => Refresh();

    protected override void OnDestroyed()
    {
        Listen(null);
        Focus = null;
    }

    void Refresh()
    {
        if (Focus.IsMissing() || (!_dirty && Focus.Transform.Revision == _revision))
            return;
        Focus.Pose.Show(Camera);
        _revision = Focus.Transform.Revision;
        _dirty = false;
    }

    void Listen(CMCamera? cmc)
    {
        if (Focus != null)
            Focus.onCameraChanged -= OnCameraChanged;
        if (cmc != null)
            cmc.onCameraChanged += OnCameraChanged;
    }

    void OnCameraChanged(CMCamera cmc) => _dirty = true;
}
