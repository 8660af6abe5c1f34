/*
 * Drives the page controller and several interface helpers on a Sheet, a test scene with a root, a
 * canvas, a camera and an app whose time moves only when a test runs it. xunit makes a new
 * instance for each test, so _sheet and _told start fresh. Pages are reached through static
 * members of UIController, so a test first has to add and initialise a controller. The pages Shop
 * and Map report their opening at once, but their closing only when the test calls OnPageClosed,
 * which makes the time between hiding and closing visible.
 */
using Toolbox;

namespace Tests;

public sealed class PageTests : IDisposable
{
    readonly Sheet _sheet = new();
    readonly List<string> _told = [];

    public void Dispose() => _sheet.Dispose();

    [Fact]
    public void Who_hides_a_page_is_told_when_that_page_has_closed()
    {
        _sheet.Root.Add<UIController>(c => c._pages = [Page<Shop>(), Page<Map>(), Page<UIGame>()]).Initialise();
        UIController.Instance!.InitialisePages();
        UIController.OnPageOpenedEvent += (page, type) => _told.Add($"opened {type.Name}");
        UIController.OnPageClosedEvent += (page, type) => _told.Add($"closed {type.Name}");

        // Shop is not displayed yet, so the callback runs at once and no closed event is raised.
        UIController.HidePage<Shop>(() => _told.Add("hidden already"));
        UIController.ShowPage<Shop>();
        UIController.ShowPage<Map>();
        // Showing a page that is displayed already raises no second event: "opened Map" is listed
        // just once below.
        UIController.ShowPage<Map>();
        var (shop, map) = (UIController.GetPage<Shop>()!, UIController.GetPage<Map>()!);
        Assert.Equal((true, true), (shop.IsPageDisplayed, shop.Get<Canvas>()!.Enabled));
        // The hide animation does nothing here, so both callbacks wait for OnPageClosed. Until
        // then a page still counts as displayed but takes no touches.
        UIController.HidePage<Shop>(() => _told.Add("shop"));
        UIController.HidePage<Map>(() => _told.Add("map"));
        Assert.Equal((true, false), (shop.IsPageDisplayed, shop.Get<Canvas>()!.ReceivesTouches));
        UIController.SetGameUIInputState(false);
        // Map closes before Shop although it was hidden later; each callback follows the closed
        // event of its own page. The game page takes touches again after this, while Shop is still
        // closing.
        UIController.OnPageClosed(map);
        Assert.True(UIController.GamePage!.Get<Canvas>()!.ReceivesTouches);
        UIController.OnPageClosed(shop);
        Assert.False(shop.Get<Canvas>()!.Enabled);
        Assert.Equal(["hidden already", "opened Shop", "opened Map", "closed Map", "map", "closed Shop", "shop"], _told);

        UIController.ShowPage<Shop>();
        // A reset takes the page away without waiting for OnPageClosed.
        UIController.ResetPages();
        Assert.False(shop.IsPageDisplayed);
    }

    /// <summary>
    /// Measured along the diagonal, 2048 by 1536 at 264 dots is 2560 / 264, about 9.7 inches, in
    /// either orientation. 2436 by 1125 is too slim even at 100 dots, where it would be some 27
    /// inches, and 600 by 800 is only about 3.8 inches.
    /// </summary>
    [Theory]
    [InlineData(2048, 1536, 264, true)]
    [InlineData(1536, 2048, 264, true)]
    [InlineData(2436, 1125, 458, false)]
    [InlineData(2436, 1125, 100, false)]
    [InlineData(600, 800, 264, false)]
    public void A_tablet_is_large_and_not_slim(int width, int height, int dots, bool isTablet)
    {
        var picture = _sheet.App.State<Picture>();
        (picture.ScreenSize, picture.DotsPerInch) = (new(width, height), dots);
        _sheet.Root.Add<UIController>().Initialise();
        Assert.Equal((isTablet, isTablet ? 1f : 0f), (UIController.IsTablet, _sheet.Canvas.HeightShare));
    }

    [Fact]
    public void Parts_of_a_page_fade_and_pop_up_and_the_latest_call_counts()
    {
        var part = _sheet.Add("part", 0, 0, 100, 100);
        var fade = new UIFade { FadeCanvasGroup = part.Add<CanvasGroup>() };
        fade.Show(onCompleted: () => _told.Add("never"));
        _sheet.App.Run(0.3f);
        // The second call starts again from zero opacity and drops the callback of the first, so
        // "never" is missing from the list at the end.
        fade.Show(onCompleted: () => _told.Add("shown"));
        Assert.Equal(0f, fade.FadeCanvasGroup.Opacity);
        _sheet.App.Run(0.5f);
        fade.Hide(immediately: true, onCompleted: () => _told.Add("hidden"));
        Assert.Equal(0f, fade.FadeCanvasGroup.Opacity);

        var pop = new UIScalableObject { RectTransform = (RectTransform)part.Transform };
        pop.Hide();
        Assert.Equal(Vector3.Zero, part.Transform.LocalScale);
        pop.Show(immediately: false, onCompleted: () => _told.Add("popped"));
        // The scale overshoots to about 1.1 on its way and has settled at exactly one by 0.57
        // seconds.
        _sheet.App.Run(0.32f);
        Assert.Equal(1.1f, part.Transform.LocalScale.X, 0.02f);
        _sheet.App.Run(0.25f);
        Assert.Equal(Vector3.One, part.Transform.LocalScale);
        Assert.Equal(["shown", "hidden", "popped"], _told);
    }

    [Fact]
    public void Panels_keep_clear_of_notches_along_the_axes_that_they_conform_to()
    {
        _sheet.App.State<Picture>().SafeArea = new(0.125f, 0.0625f, 0.75f, 0.75f);
        var panel = (RectTransform)_sheet.Root.AddChild("panel", RectTransform.Filling()).Transform;
        // The safe area reaches from 0.0625 to 0.0625 + 0.75 = 0.8125 in height. In width the
        // panel keeps its full 0 to 1, since ConformX is off.
        new NotchSaveArea { SafePanels = [panel], ConformX = false }.Refresh();
        Assert.Equal((new(0f, 0.0625f), new(1f, 0.8125f)), (panel.AnchorMin, panel.AnchorMax));
    }

    [Fact]
    public void What_lies_behind_the_camera_is_shown_as_just_before_it()
    {
        var camera = _sheet.Camera.Transform;
        var thing = new SceneObject("thing").Transform;
        // One unit to the right and five behind the camera must land where a point one to the
        // right and one ahead does, not mirrored to the other side.
        thing.Position = camera.Position + camera.Right - camera.Forward * 5f;
        var before = _sheet.Camera.WorldToScreen(camera.Position + camera.Right + camera.Forward);
        Assert.Equal(0f, Vector3.Distance(before with { Z = 0f }, UIController.FixUIElementToWorld(thing, Vector3.Zero)), 0.1f);
    }

    T Page<T>() where T : UIPage, new() => _sheet.Root.AddChild(typeof(T).Name, RectTransform.Filling()).With<Canvas>().Add<T>();

    sealed class Shop : OwnPage;

    sealed class Map : OwnPage;

    abstract class OwnPage : UIPage
    {
        public override void Initialise() { }
        public override void PlayShowAnimation() => UIController.OnPageOpened(this);

        // Its end comes later.
        public override void PlayHideAnimation() { }
    }
}
