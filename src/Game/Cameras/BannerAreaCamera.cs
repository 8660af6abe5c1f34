namespace Game;

/// <summary>Lets the banner take its band from the picture of this camera.</summary>
public sealed class BannerAreaCamera : Component
{
    Camera? _cam;

    protected override void OnCreated()
    {
        _cam = Get<Camera>();
        BannerAreaMgr.Instance?.Register(_cam);
    }

    protected override void OnDestroyed()
    {
        if (_cam != null)
            BannerAreaMgr.Instance?.Unregister(_cam);
    }
}
