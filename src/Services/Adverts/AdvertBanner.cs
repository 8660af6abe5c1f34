/*
 * Draws a strip across the bottom of the screen and swaps its advert after 30 real seconds. Open
 * builds the strip and adds the component, whose OnCreated starts the endless loop in ShowAdverts.
 * Each round rebuilds the content from scratch. Close takes the whole strip away, and the loop's
 * wait is bound to Life.
 */
namespace Services;

/// <summary>The strip at the bottom of the screen. Now and then it shows something else.</summary>
sealed class AdvertBanner : Component
{
    const float Height = 0.1f;
    const float SecondsPerAdvert = 30f;

    SceneObject? _content;

    public static AdvertBanner Open()
    {
        var place = RectTransform.Filling();
        // Anchors are shares of the parent's size: with a SafeArea.Y of 0.03 the strip's top lies
        // at 0.13, so the unsafe edge adds to the height instead of eating into it.
        place.SetAnchors(Vector2.Zero, new(1, Height + App.Current.State<Picture>().SafeArea.Y));
        var strip = SystemScreen.Open("banner", place);
        // Below the sheets that may be open.
        strip.Transform.SiblingIndex = 0;
        strip.Add<Image>(image => image.Color = Color.Hex("#F4F5F7"));
        return strip.Add<AdvertBanner>();
    }

    public void Close() => SystemScreen.Close(Object);

    protected override void OnCreated() => ShowAdverts().Forget();

    async Task ShowAdverts()
    {
        while (true)
        {
            Show(Advert.Next());
            await Frames.RealSeconds(SecondsPerAdvert, Life);
        }
    }

    void Show(Advert advert)
    {
        _content?.Destroy();
        // Hung from the top edge, so that the extra height for the safe area lies below it.
        _content = Object.AddChild("content", RectTransform.At(Alignment.Upper, 0, 0, 720, 133));
        SystemLook.Box(_content, "sign", RectTransform.At(Alignment.Left, 8, 0, 92, 92), advert.Color, 20);
        SystemLook.Label(_content, RectTransform.At(Alignment.Left, 8, 0, 92, 92), advert.Name[..1], 50, advert.Accent, Alignment.Center);
        SystemLook.Label(_content, RectTransform.At(Alignment.Left, 120, 22, 400, 42), advert.Name, 30, SystemLook.Ink);
        SystemLook.Label(_content, RectTransform.At(Alignment.Left, 120, -20, 400, 36), advert.Slogan, 23, SystemLook.Muted);
        SystemLook.Box(_content, "call", RectTransform.At(Alignment.Right, -8, 0, 164, 66), advert.Color, 33);
        SystemLook.Label(_content, RectTransform.At(Alignment.Right, -18, 0, 144, 66), advert.Call, 27, Color.White, Alignment.Center);
        SystemLook.Label(_content, RectTransform.At(Alignment.UpperRight, -4, -4, 50, 26), "Ad", 18, SystemLook.Muted, Alignment.Right);
    }
}
