using Runtime;

namespace Game;

/// <summary>
/// Keeps a band at the bottom of the screen free for the banner while it is shown: what the cameras fill, and the
/// interface, end above it.
/// </summary>
public sealed class BannerAreaMgr : SingletonSceneBehaviorNoDestroy<BannerAreaMgr>
{
    /// <summary>The height of the banner as a share of the screen's.</summary>
    [Authored] internal float _bannerHeightRatio = 0.1f;

    /// <summary>Takes care of the interface's camera without being told.</summary>
    [Authored] internal bool _isAutoUICamera;

    /// <summary>Each with what it fills while there is no banner.</summary>
    readonly Dictionary<Camera, Rect> _cameras = [];

    /// <summary>Each with its lower anchor while there is no banner.</summary>
    readonly Dictionary<RectTransform, float> _uis = [];
    bool _isBannerVisible;

    static Rect SafeArea => App.Current.State<Picture>().SafeArea;

    // The banner stands on what the device keeps free at the bottom.
    float Band => Math.Min(_bannerHeightRatio + SafeArea.Y, 1f);

    public void Register(Camera? camera)
    {
        if (camera == null || !_cameras.TryAdd(camera, camera.Viewport))
            return;
        if (_isBannerVisible)
            camera.Viewport = Lift(camera.Viewport);
    }

    public void Register(RectTransform? ui)
    {
        if (ui != null && _uis.TryAdd(ui, ui.AnchorMin.Y))
            Adjust(ui, ui.AnchorMin.Y);
    }

    public void Unregister(Camera camera) => _cameras.Remove(camera);
    public void Unregister(RectTransform ui) => _uis.Remove(ui);

    public void OnBannerChanged(bool visible)
    {
        if (visible == _isBannerVisible)
            return;
        Log.Dev($"OnBannerChanged: {visible}");
        _isBannerVisible = visible;
        foreach (var (camera, whole) in _cameras)
        {
            if (visible)
                _cameras[camera] = camera.Viewport;
            camera.Viewport = visible ? Lift(camera.Viewport) : whole;
        }
        foreach (var (ui, anchor) in _uis)
            Adjust(ui, anchor);
    }

    protected override void OnFirstFrame()
    {
        if (_isAutoUICamera)
            Register(UIRoot2d.Instance?.UiCam);
    }

    // Cameras that share the screen keep their shares of what is left of it.
    Rect Lift(Rect area)
    {
        var (bottom, top) = (Lift(area.Y), Lift(area.Max.Y));
        return area with { Y = bottom, Height = top - bottom };
    }

    float Lift(float y) => Math.Max(y, MathUtility.Remap(y, SafeArea.Y, SafeArea.Max.Y, Band, SafeArea.Max.Y));

    // By its anchor the edge stays above the banner in a window of any size.
    void Adjust(RectTransform ui, float anchor)
    {
        ui.AnchorMin = ui.AnchorMin with { Y = _isBannerVisible ? anchor + Band : anchor };
        ui.OffsetMin = _isBannerVisible ? ui.OffsetMin with { Y = 0f } : Vector2.Zero;
    }
}
