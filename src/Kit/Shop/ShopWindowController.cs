/*
 * Lets the shop's window be put under a parent that is named before or after the view exists.
 * SetParent remembers the place and applies it if there is a view; otherwise OnCreatedView does
 * so, and then fills the window.
 */
namespace Kit;

public sealed class ShopWindowController(ShopModel model) : BaseEventWindowController(model)
{
    ShopPendingWindowParent? _place;

    public override EFeature Feature => EFeature.Shop;

    /// <summary>At once, or when the window is made.</summary>
    public void SetParent(ShopPendingWindowParent place)
    {
        _place = place;
        if (View == null)
            return;
        var rect = (RectTransform)View.Transform;
        rect.SetParent(place.Parent, keepWorld: false);
        rect.LocalScale = Vector3.One;
        if (place.ShouldStretchWindowOnceParented)
            VireoUtil.StretchToFillParent(rect);
        // A new view has been switched off by Create, so this flag decides whether it is seen
        // before Show.
        View.Object.SetActive(place.IsActiveOnceParented);
    }

    protected override void OnCreatedView()
    {
        base.OnCreatedView();
        // A place whose parent has been destroyed meanwhile is passed over, and the window stays
        // where it was created.
        if (_place is { Parent.IsDestroyed: false })
            SetParent(_place);
        ((ShopWindowView)View!).Fill(model);
    }
}
