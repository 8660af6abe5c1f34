namespace Game;

/// <summary>Lifts the lower edge of this rectangle above the banner.</summary>
public sealed class BannerAreaUI : Component
{
    protected override void OnFirstFrame() => BannerAreaMgr.Instance?.Register((RectTransform)Transform);

    protected override void OnDestroyed() => BannerAreaMgr.Instance?.Unregister((RectTransform)Transform);
}
