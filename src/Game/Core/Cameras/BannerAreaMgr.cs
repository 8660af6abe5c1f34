using Runtime;

namespace Game;

/// <summary>Keeps a band at the bottom of the screen free for the banner while it is shown.</summary>
public sealed class BannerAreaMgr : SingletonSceneBehaviorNoDestroy<BannerAreaMgr>
{
    /// <summary>The height of the banner as a share of the screen's.</summary>
    [Authored] internal float _bannerHeightRatio = 0.1f;

    readonly List<Camera> _cameras = [];
    readonly List<RectTransform> _uis = [];
    bool _isBannerVisible;

    // The band, with what the device keeps free below it, as a share of the screen.
    float Band => _isBannerVisible ? Math.Clamp(_bannerHeightRatio + App.Current.State<Picture>().SafeArea.Y, 0f, 1f) : 0f;

    public void Register(Camera? camera)
    {
        if (camera == null || _cameras.Contains(camera))
            return;
        _cameras.Add(camera);
        Adjust(camera);
    }

    public void Register(RectTransform? ui)
    {
        if (ui == null || _uis.Contains(ui))
            return;
        _uis.Add(ui);
        Adjust(ui);
    }

    public void Unregister(Camera camera) => _cameras.Remove(camera);
    public void Unregister(RectTransform ui) => _uis.Remove(ui);

    public void OnBannerChanged(bool visible)
    {
        Log.Dev($"OnBannerChanged: {visible}");
        _isBannerVisible = visible;
        _cameras.ForEach(Adjust);
        _uis.ForEach(Adjust);
    }

    // Clears the whole screen, the band included, before all others draw.
    protected override void Init() => Object.AddChild("BackgroundCamera").Add<Camera>(camera =>
    {
        camera.Mask = 0;
        camera.Depth = -1000;
        camera.Background = Color.Clear;
    });

    void Adjust(Camera camera) => camera.Viewport = new(0f, Band, 1f, 1f - Band);

    void Adjust(RectTransform ui)
    {
        var unitsPerPixel = 1f / (ui.Object.GetInParents<Canvas>()?.PixelsPerUnit ?? 1f);
        ui.OffsetMin = _isBannerVisible
            ? ui.OffsetMin with { Y = Band * App.Current.State<Picture>().ScreenSize.Y * unitsPerPixel }
            : Vector2.Zero;
    }
}
