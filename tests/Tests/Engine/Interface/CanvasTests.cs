/*
 * Checks how canvases find their camera, order and contents, and how groups, buttons and masks
 * around a picture change what is drawn. Most tests build a small tree on a Sheet, alter it, and
 * read the result from Batch, whose vertices and parts stand for the drawing. A plain picture adds
 * four vertices, so the counts tell how many pictures a canvas draws. Some changes show in the
 * next Batch, while others are read only after an app step.
 */
namespace Tests;

public class CanvasTests
{
    [Fact]
    public void A_window_knows_its_canvas_and_camera_from_its_first_hook_on()
    {
        using var sheet = new Sheet();
        var window = SceneObject.Dormant("window", new RectTransform());
        window.Add<Canvas>(canvas => canvas._sortsItself = true);
        // The picture sits below an object without a rectangle, so the search for its canvas has
        // to pass through a plain parent.
        var place = window.AddChild("plain place").AddChild("picture", new RectTransform());
        place.Add<Image>();
        place.Add<Witness>();
        var shown = new Template("window", window).Copy(sheet.Root.Transform);

        // Two entries are expected because the Witness looks once in OnCreated and once in
        // OnEnabled; the right canvas must be there both times.
        Assert.Equal([shown.Get<Canvas>()!, shown.Get<Canvas>()!], shown.GetInChildren<Witness>()!.Canvases);
        Assert.Equal([sheet.Camera, sheet.Camera], shown.GetInChildren<Witness>()!.Cameras);
    }

    [Fact]
    public void Taking_a_canvas_away_leaves_those_in_it_to_the_next_one()
    {
        using var sheet = new Sheet();
        var button = sheet.Add("button", 0, 0, 100, 100);
        var badge = sheet.Add("badge", 0, 0, 20, 20, button).Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 1));
        var lifted = button.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 1000));
        sheet.App.Step();
        // The button draws into its own canvas, which leaves the sheet's with no corners. The
        // badge's order adds up through the canvases around it: 1 + 1000 = 1001.
        Assert.Equal((0, 1001), (Corners(sheet.Canvas), badge.TotalOrder));

        lifted.Destroy();
        // The canvas taken away with Destroy is checked only after a step. The button's four
        // corners are then back in the sheet's canvas and the badge keeps just its own order of 1.
        sheet.App.Step();
        Assert.Equal((4, 1), (Corners(sheet.Canvas), badge.TotalOrder));
        Assert.Equal(sheet.Camera, badge.Camera);

        int Corners(Canvas canvas) => canvas.Batch(sheet.Camera).Vertices.Length;
    }

    [Fact]
    public void What_surrounds_a_picture_counts_also_when_it_comes_or_goes_later()
    {
        using var sheet = new Sheet();
        var box = sheet.Add("box", 0, 0, 100, 100);
        var inner = sheet.Add("inner", 0, 0, 50, 50, box);
        // Two pictures of four corners each make 8. Below, a group with no opacity takes both
        // away, ignoring that group brings the inner one back with 4, and removing the group
        // restores all 8.
        Assert.Equal(8, Draw().Vertices.Length);

        var group = box.Add<CanvasGroup>();
        group.Opacity = 0f;
        Assert.Equal(0, Draw().Vertices.Length);
        inner.Add<CanvasGroup>().IgnoresOuter = true;
        Assert.Equal(4, Draw().Vertices.Length);
        // DestroyNow is used because the next Batch follows without a step.
        group.DestroyNow();
        Assert.Equal(8, Draw().Vertices.Length);

        var button = box.Add<Button>(button => button._interactable = false);
        Assert.Equal("grey", Draw().Parts[0].Shader);
        button.Enabled = false;
        Assert.Equal("", Draw().Parts[0].Shader);

        box.Add<Mask>();
        Assert.NotEqual(default, Draw().Parts[^1].Clip);

        VertexBatch Draw() => sheet.Canvas.Batch(sheet.Camera);
    }

    [Fact]
    public void A_list_is_cut_at_its_edges_also_on_a_screen_that_grew()
    {
        using var sheet = new Sheet();
        var window = sheet.Add("window", 0, 0, 400, 400);
        var canvas = window.Add<Canvas>(canvas => canvas._sortsItself = true);
        window.Add<Mask>();
        sheet.Add("row", 0, 0, 500, 500, window);
        Assert.Equal(400, SeenWidth());
        // Twice the screen has the same shape, so the canvas keeps its size and doubles its scale:
        // the 400 wide window covers 800 pixels, and the clip must follow. The row is 500 wide and
        // would stick out otherwise.
        sheet.App.State<Picture>().ScreenSize *= 2;
        Assert.Equal(800, SeenWidth());

        float SeenWidth()
        {
            sheet.App.Step();
            return MathF.Round(canvas.Batch(sheet.Camera).Parts[^1].Clip.Width);
        }
    }

    [Fact]
    public void A_mask_in_the_world_cuts_where_the_camera_sees_it()
    {
        using var sheet = new Sheet();
        // This canvas is given no camera and stands outside the sheet's canvas, so it lies in the
        // world at a size of 4 by 4.
        var sign = new SceneObject("sign", RectTransform.At(0, 0, 4, 4)).Add<Canvas>();
        sign.Object.Add<Mask>();
        sheet.Add("picture", 0, 0, 10, 10, sign.Object);
        sheet.App.Step();
        var before = sign.Batch(sheet.Camera).Parts[0].Clip;
        sheet.Camera.Transform.Position = new(1, 0, 0);
        // Moving the camera to the right shifts everything it sees to the left, so the clip starts
        // at a smaller X.
        Assert.True(sign.Batch(sheet.Camera).Parts[0].Clip.X < before.X);
    }

    [Fact]
    public void A_canvas_fills_the_view_again_at_another_distance_and_back_from_another_canvas()
    {
        using var sheet = new Sheet();
        var window = new SceneObject("window", new RectTransform()).Add<Canvas>(c => c._camera = sheet.Camera);
        sheet.App.Step();
        window.PlaneDistance = 50;
        // No step lies between setting the distance and reading the position, so the setter's
        // effect must be visible at once.
        Assert.Equal(50, window.Rect.Position.Z, 0.01f);

        window.Transform.SetParent(sheet.Root.Transform);
        // Inside another canvas the window is an ordinary rectangle whose size can be set. Back at
        // the top it must drop these 100 by 100 and fill the 750 by 1334 view again.
        window.Rect.SizeDelta = new(100, 100);
        sheet.App.Step();
        window.Transform.SetParent(null);
        sheet.App.Step();
        Assert.Equal(new(750, 1334), window.Rect.Size);
    }

    [Fact]
    public void What_keeps_clear_of_a_notch_follows_it()
    {
        using var sheet = new Sheet(100, 200);
        var safe = sheet.Add("safe", 0, 0, 10, 10);
        safe.Add<SafeArea>();
        sheet.App.Step();
        var height = ((RectTransform)safe.Transform).Height;
        // The safe area is given in shares of the screen: full width and the lower three quarters
        // of the height.
        sheet.App.State<Picture>().SafeArea = new(0, 0, 1, 0.75f);
        sheet.App.Step();
        Assert.Equal(height * 0.75f, ((RectTransform)safe.Transform).Height, 2);
    }

    [Fact]
    public void Plain_objects_between_rectangles_may_change_places()
    {
        using var sheet = new Sheet();
        var plain = sheet.Root.AddChild("plain");
        var first = sheet.Add("first", 0, 0, 100, 100, plain);
        var second = sheet.Add("second", 0, 0, 100, 100, plain);
        Assert.Equal([first, second], Order());

        second.Transform.SiblingIndex = 0;
        Assert.Equal([second, first], Order());
        var last = sheet.Add("last", 0, 0, 100, 100);
        plain.Transform.SetParent(last.Transform);
        // Items come parent first, then children in sibling order, so moving the plain object
        // under the last picture puts its two pictures behind it. Without a parent they leave the
        // canvas altogether.
        Assert.Equal([last, second, first], Order());
        plain.Transform.SetParent(null);
        Assert.Equal([last], Order());

        SceneObject[] Order() => [.. sheet.Canvas.Items.ToArray().Select(item => item.Graphic.Object)];
    }

    /// <summary>
    /// Records what a component can see of its surroundings during its own hooks. It needs an Image
    /// on the same object.
    /// </summary>
    sealed class Witness : Component
    {
        public List<Canvas?> Canvases { get; } = [];
        public List<Camera?> Cameras { get; } = [];

        protected override void OnCreated() => Look();
        protected override void OnEnabled() => Look();

        void Look()
        {
            Canvases.Add(Get<Image>()!.Canvas);
            // A missing canvas is recorded as a missing camera, so a failure shows up in the
            // compared lists and not as an exception inside a hook.
            Cameras.Add(Canvases[^1]?.Camera);
        }
    }
}
