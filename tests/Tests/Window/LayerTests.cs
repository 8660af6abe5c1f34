/*
 * Builds small scenes in a hidden window of 300 by 300 pixels and checks which colours end up at
 * chosen places. The constructor makes app, window, orthographic camera and canvas anew for every
 * test, as xUnit creates an instance per test, and helpers add windows, strips and blocks. Looking
 * goes through Seen to PixelAt, which steps the app and draws before it captures, so every look
 * also moves time on. Watch plays fifty frames, time for things to come to rest before the next
 * change. The camera shows ten units of height, so one unit of the world is 30 pixels.
 */
using Runtime;
using Window;
using Color = Engine.Color;
using Image = Engine.Image;
using Mesh = Engine.Mesh;
using Texture = Engine.Texture;

namespace Tests;

/// <summary>What covers what on the screen. Needs a display, a virtual one is enough.</summary>
[Collection("One window at a time")]
public sealed class LayerTests : IDisposable
{
    /// <summary>
    /// The main camera's mask is 1, which is layer 0 alone. What lies on this layer shows only
    /// through a canvas window or a camera whose mask has bit 9.
    /// </summary>
    const int ElsewhereLayer = 9;

    /// <summary>
    /// Full channels only, so that Seen can match them exactly. A blended colour comes out there as
    /// its three numbers.
    /// </summary>
    static readonly Color s_red = new(1, 0, 0), s_green = new(0, 1, 0), s_blue = new(0, 0, 1);

    readonly App _app;
    readonly GameWindow _window;
    readonly Camera _camera;
    readonly SceneObject _root;

    public LayerTests()
    {
        // Comes first, so that without a display neither app nor window is made.
        Assert.SkipWhen(Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 }, "There is no display.");
        _app = TestApp.New();
        _window = new(_app, new() { Width = 300, Height = 300, IsHidden = true });
        _camera = new SceneObject("camera").Add<Camera>(c => (c._isOrthographic, c._mask, c._background) = (true, 1, Color.Black));
        _root = new("canvas", new RectTransform());
        // The design size equals the window's, so a canvas unit is one pixel, counted from the
        // middle.
        _root.Add<Canvas>(c => (c._camera, c._designSize) = (_camera, new(300, 300)));
    }

    [Fact]
    public void What_stands_in_a_window_covers_it_and_never_the_window_above()
    {
        // The lower window fills columns 0 to 300. The upper one is 150 wide around column 150 +
        // 75 and fills 150 to 300, so column 20 shows the lower one alone and column 170 lies in
        // both.
        var lower = AddWindow("lower", 50, 0, s_red);
        AddWindow("upper", 100, 75, s_blue);
        AddEffect(lower, s_green, -60);
        // A solid thing far in front of all windows.
        var block = lower.AddChild("block", new Transform { _position = new(0, 60, -500), _scale = new(300, 20, 1) });
        block.Layer = ElsewhereLayer;
        // The square is two units wide, so the scale makes it 600 by 40 and it covers heights 40
        // to 80.
        block.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Square(), [new("unlit", s_green)]));

        Assert.Equal("red green green", Seen(20, 0, 60, -60));
        // Block and strip cross this column too, but the upper window's order of 100 counts for
        // more than their depth.
        Assert.Equal("blue blue blue", Seen(150 + 20, 0, 60, -60));
    }

    [Fact]
    public void Effects_and_solid_things_fade_with_their_window()
    {
        var window = AddWindow("window", 50, 0, s_red);
        AddEffect(window, s_green, -60);
        window.Add<CanvasGroup>().Opacity = 0.5f;

        // Red at half strength over black gives about 127. On the strip, half green goes over
        // that: green comes to about 127 and red is halved again to about 64.
        Assert.InRange(PixelAt(20, 0).R, 120, 135);
        Assert.InRange(PixelAt(20, -60).G, 120, 135);
        Assert.InRange(PixelAt(20, -60).R, 55, 70);
    }

    [Fact]
    public void A_mask_cuts_pictures_and_effects_by_the_shape_of_its_own()
    {
        // Clear in its left half.
        var shape = Sprite.Of(Texture.FromPixels("shape", 2, 1, [0, 0, 0, 0, 0, 0, 0, 255]));
        // Fills columns 50 to 250. The clear pixel of the shape covers its left half and the solid
        // one its right, so column 70 is cut, 230 stays and 280 lies outside, though picture and
        // strip are 300 wide.
        var frame = _root.AddChild("frame", RectTransform.At(0, 0, 200, 200));
        frame.Add<Mask>(mask => mask._sprite = shape);
        frame.AddChild("picture", RectTransform.At(0, 0, 300, 300)).Add<Image>(image => image._color = s_red);
        AddEffect(frame, s_green, -60);

        Assert.Equal("black black", Seen(70, 0, -60));
        Assert.Equal("red green", Seen(230, 0, -60));
        Assert.Equal("black black", Seen(280, 0, -60));
        // Without a sprite the mask cuts by its bare rectangle, so column 70 shows again.
        frame.Get<Mask>()!.Sprite = null;
        Assert.Equal("red green", Seen(70, 0, -60));
    }

    [Fact]
    public void What_is_small_on_the_screen_is_drawn_by_its_mesh_for_far_away_until_it_changes()
    {
        var block = AddBlock(new(0, 0, 20), Color.White);
        var mesh = block.Mesh!;
        mesh.SetColors([s_red, s_red, s_red, s_red]);
        // The two meshes differ only in colour, which tells which of them was drawn.
        mesh._fromAfar = Square();
        mesh._fromAfar.SetColors([s_green, s_green, s_green, s_green]);

        Assert.Equal("red", Seen(150, 0));
        // Shrinks the block from 120 pixels to 2 * 0.3 * 30 = 18.
        block.Transform.LocalScale = new(0.3f);
        Assert.Equal("green", Seen(150, 0));
        // The vertices stay the same, but setting them counts as a change, after which the mesh
        // for far away no longer stands in.
        mesh.SetVertices([.. mesh.Vertices]);
        Assert.Equal("red", Seen(150, 0));
    }

    [Theory]
    [InlineData(10, "red red")]
    [InlineData(30, "green red")]
    public void What_moves_passes_before_and_behind_what_has_long_stood_still(float distance, string seen)
    {
        // This block covers heights -60 to 60 and the moving one 0 to 120. Height 30 lies in both
        // and shows the nearer: the mover at distance 10, this one at 20 when the mover is at 30.
        // Height 90 has the mover alone.
        AddBlock(new(0, 0, 20), s_green).StandsStill = true;
        var bird = AddBlock(new(-1, 2, distance), s_red).Transform;

        // Fifty steps of 0.02 take it from -1 to 0, and it covers column 150 all the way.
        Watch(() => bird.Position += Vector3.UnitX * 0.02f);

        Assert.Equal(seen, Seen(150, 30, 90));
    }

    [Fact]
    public void What_has_long_stood_still_is_seen_at_once_when_it_changes()
    {
        var wall = AddBlock(new(0, 0, 20), s_green);
        var text = _root.AddChild("text", RectTransform.At(0, -120, 300, 20)).Add<Image>(image => image._color = s_green);
        // Covers heights -180 to -60 and so the place of the text. Order -1 puts it behind the
        // text, order 1 before it.
        var glass = AddBlock(new(0, -4, 20), s_blue);
        (glass.Material!.IsSeeThrough, glass.SortingOrder) = (true, -1);
        // The same changes must show whether the wall is marked as standing still or not. Each
        // step builds on those before it, so their order matters. The end of a round restores all
        // but the wall's place, which the first step sets.
        foreach (var standsStill in new[] { true, false })
        {
            wall.StandsStill = standsStill;
            Expect("black green green", () => wall.Transform.Position = new(0, 0, 20));
            Expect("green black green", () => wall.Transform.Position = new(0, 3, 20));
            Expect("red black green", () => wall.Material!.Color = s_red);
            Expect("red blue green", () => _camera.Background = s_blue);
            Expect("red blue red", () => text.Color = s_red);
            Expect("red blue blue", () => glass.SortingOrder = 1);
            // The camera rises by 3, which brings the wall to the middle and leaves background at
            // height 90. The text goes along with the camera, while the glass sinks to -150 and
            // below, off the text.
            Expect("blue red red", () => _camera.Transform.Position = new(0, 3, 0));
            (wall.Material!.Color, _camera.Background, text.Color, _camera.Transform.Position) = (s_green, Color.Black, s_green, default);
            glass.SortingOrder = -1;
        }

        void Expect(string seen, Action change)
        {
            // Looks twice: at once, when an outdated picture of the resting things would show, and
            // after fifty quiet frames, when the changed scene has had time to rest again.
            change();
            Assert.Equal(seen, Seen(150, 90, 0, -120));
            Watch(static () => { });
            Assert.Equal(seen, Seen(150, 90, 0, -120));
        }
    }

    [Fact]
    public void What_moves_over_a_resting_scene_leaves_it_as_it_is_until_it_changes()
    {
        var block = AddBlock(new(0, 3, 20), s_green);
        var cloud = AddCloud(new(-1, -3, 30));

        // Only the cloud moves, so the block can rest under it. Its change of colour afterwards
        // must still show.
        Watch(() => cloud.Position += Vector3.UnitX * 0.02f);

        Assert.Equal("green black red", Seen(150, 90, 0, -90));
        block.Material!.Color = s_blue;
        Assert.Equal("blue black red", Seen(150, 90, 0, -90));
    }

    [Fact]
    public void What_lay_over_a_resting_scene_from_the_first_frame_leaves_no_trace_there()
    {
        var cloud = AddCloud(new(0, -3, 30));
        AddBlock(new(0, 3, 20), s_green);
        // The cloud is there from the very first frame. If it had been kept as part of the resting
        // scene, height -90 would stay red after it moves away.
        for (var i = 0; i < 6; i++)
        {
            _window.RunFrame();
            _window.Draw();
        }

        cloud.Position = new(0, 0, 30);
        Assert.Equal("green red black", Seen(150, 90, 0, -90));
    }

    [Fact]
    public void A_screenshot_has_what_is_seen_in_its_zone_by_all_or_by_one_camera()
    {
        // Mask 0 shows no layer, so its own shot is plain blue. Depth -1 puts it before the main
        // camera, whose black background covers it in the shot of all.
        var camera = new SceneObject("other").Add<Camera>(c => (c._isOrthographic, c._mask, c._depth, c._background) = (true, 0, -1, s_blue));
        _root.AddChild("strip", RectTransform.At(0, 0, 300, 20)).Add<Image>(image => image._color = s_red);
        // The zone spans heights 0 to 60 and the strip -10 to 10. Row 2, counted from below, is
        // therefore on the strip and row 50 above it.
        var booth = _root.AddChild("booth").Add<ScreenshotManager>(b => b._zone = (RectTransform)_root.AddChild("zone", RectTransform.At(0, 30, 40, 60)).Transform);

        Assert.Equal((40, 60, s_red, Color.Black), Take(null));
        Assert.Equal((40, 60, s_blue, s_blue), Take(camera));

        (int, int, Color, Color) Take(Camera? camera)
        {
            // Asked for before the draw and awaited after it, so that a frame is drawn in between.
            var shot = booth.Capture(camera);
            _window.Draw();
            var picture = _app.Await(shot);
            return (picture.Width, picture.Height, picture.GetPixel(20, 2), picture.GetPixel(20, 50));
        }
    }

    public void Dispose()
    {
        _window?.Dispose();
        _app?.Dispose();
    }

    SceneObject AddWindow(string name, int order, float x, Color color)
    {
        var window = _root.AddChild(name, RectTransform.At(x, 0, x == 0 ? 300 : 150, 300));
        window.Add<Image>(image => image._color = color);
        // A canvas of its own with its own order, by which whole windows cover each other,
        // contents included.
        window.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, order));
        return window;
    }

    /// <summary>A strip across the whole window, authored on a layer that the camera doesn't show.</summary>
    static void AddEffect(SceneObject window, Color color, float y)
    {
        var effect = window.AddChild("effect", new Transform { _position = new(0, y, 0) });
        effect.Layer = ElsewhereLayer;
        var white = Sprite.Of(Texture.FromPixels("white", 1, 1, [255, 255, 255, 255]));
        effect.Add<SpriteRenderer>(strip => (strip._sprite, strip._color, strip._size) = (white, color, new(300, 20)));
    }

    /// <summary>Four units wide: 120 pixels.</summary>
    static MeshRenderer AddBlock(Vector3 place, Color color) =>
        new SceneObject("block", new Transform { _position = place, _scale = new(2) }).Add<MeshRenderer>(r => (r._mesh, r._materials) = (Square(), [new("unlit", color)]));

    /// <summary>A red block before a camera of its own, over all that the first one shows.</summary>
    static Transform AddCloud(Vector3 place)
    {
        // Drawn after the main camera, and clears only depth, so the colours already there stay
        // around the block.
        new SceneObject("other").Add<Camera>(c => (c._isOrthographic, c._mask, c._depth, c._clear) = (true, 1 << ElsewhereLayer, 1, CameraClear.Depth));
        var cloud = AddBlock(place, s_red);
        cloud.Object.Layer = ElsewhereLayer;
        cloud.Material!.IsSeeThrough = true;
        return cloud.Transform;
    }

    void Watch(Action move)
    {
        for (var i = 0; i < 50; i++)
        {
            // The move comes before step and draw, so each of the fifty frames shows a new place.
            move();
            _app.Step();
            _window.Draw();
        }
    }

    /// <summary>The colours in one column, at these heights above the middle.</summary>
    string Seen(int x, params int[] heights) => string.Join(' ', heights.Select(y => PixelAt(x, y) switch
    {
        (255, 0, 0) => "red",
        (0, 255, 0) => "green",
        (0, 0, 255) => "blue",
        (0, 0, 0) => "black",
        var other => other.ToString(),
    }));

    (int R, int G, int B) PixelAt(int x, int y)
    {
        // Each pixel costs a frame: three heights in Seen are read from three frames in a row.
        _app.Step();
        _window.Draw();
        var pixel = _app.State<Picture>().Capture(new Rect(x, 150 + y, 1, 1)).Pixels!;
        return (pixel[0], pixel[1], pixel[2]);
    }

    static Mesh Square()
    {
        var mesh = new Mesh();
        // The corners run clockwise as seen from the camera, which looks towards growing z.
        mesh.Set([new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)], [0, 1, 2, 0, 2, 3]);
        return mesh;
    }
}
