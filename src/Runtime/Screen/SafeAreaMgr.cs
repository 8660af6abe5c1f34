namespace Runtime;

/// <summary>
/// Keeps the picture of the registered cameras clear of notches and rounded corners; what is left of the screen is black.
/// </summary>
public sealed class SafeAreaMgr : SingletonSceneBehaviorNoDestroy<SafeAreaMgr>
{
    const float LargestOffset = 0.5f;

    [Authored] internal bool _isTopEnabled;
    [Authored] internal float _topOffset;
    [Authored] internal bool _isBottomEnabled;
    [Authored] internal float _bottomOffset;

    readonly List<Camera> _cameras = [];

    /// <summary>What is kept free at the top besides, as a share of the screen's height.</summary>
    public float TopOffset
    {
        get => _topOffset;
        set => _topOffset = Math.Clamp(value, 0f, LargestOffset);
    }

    /// <summary>What is kept free at the bottom besides, as a share of the screen's height.</summary>
    public float BottomOffset
    {
        get => _bottomOffset;
        set => _bottomOffset = Math.Clamp(value, 0f, LargestOffset);
    }

    /// <summary>The part of the screen that the cameras fill.</summary>
    public Rect AdjustedArea
    {
        get
        {
            var safe = App.Current.State<Picture>().SafeArea;
            var bottom = _isBottomEnabled ? safe.Y + _bottomOffset : 0f;
            var top = _isTopEnabled ? safe.Y + safe.Height - _topOffset : 1f;
            return new(0f, bottom, 1f, Math.Max(0f, top - bottom));
        }
    }

    public void Register(Camera camera)
    {
        if (_cameras.Contains(camera))
            return;
        _cameras.Add(camera);
        camera.Viewport = AdjustedArea;
    }

    public void Unregister(Camera camera) => _cameras.Remove(camera);

    protected override void Init() => Object.AddChild("BackgroundCamera").Add<Camera>(camera =>
    {
        camera.Mask = 0;
        camera.Depth = -1000;
        camera.Background = Color.Clear;
    });

    protected override void OnFirstFrame()
    {
        var area = AdjustedArea;
        Log.InfoFormat("Cameras fill the screen from {0} to {1} of its height", area.Y, area.Max.Y);
        _cameras.RemoveAll(static camera => camera.IsMissing());
        foreach (var camera in _cameras)
            camera.Viewport = area;
    }
}
