/*
 * Checks the game window against a real display: mouse, clipboard, frame rate, and whether
 * pictures come out the right way up and are redrawn only when needed. Each test builds its own
 * app and window, which are disposed in reverse order, window first. Input and clipboard need
 * frames to get through, so those tests call RunFrame, often through Run, between an action and
 * the check. Tests that only look at drawing step the app or call a camera or drawer directly.
 * RealPlayer acts as the second program at the display.
 */
using Raylib_cs;
using Window;
using Window.Drawing;
using Camera = Engine.Camera;
using Color = Engine.Color;
using Image = Engine.Image;
using Mesh = Engine.Mesh;
using Texture = Engine.Texture;

namespace Tests;

/// <summary>Needs a display, a virtual one is enough.</summary>
[Collection("One window at a time")]
public class WindowTests
{
    public WindowTests() =>
        Assert.SkipWhen(Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 }, "There is no display.");

    /// <summary>
    /// With 0 frames, press and release both happen before the window runs again, so the click must
    /// be noticed although no frame ever saw the button down.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(0)]
    public void A_button_pressed_with_the_mouse_changes_the_picture_however_short_the_click(int frames)
    {
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 400 });
        var camera = new SceneObject("camera").Add<Camera>(c => c._background = Color.White);
        var canvas = new SceneObject("canvas", new RectTransform());
        canvas.Add<Canvas>(c => c._camera = camera);
        var button = canvas.AddChild("button", RectTransform.At(0, 200, 300, 200));
        var face = button.Add<Image>(image => image._color = new(1, 0, 0));
        button.Add<Button>().Clicked.Add(() => face.Color = new(0, 0, 1));
        // The middle of the button in the window's pixels, with y growing upwards as in the
        // captures.
        var place = camera.WorldToScreen(button.Transform.Position);

        window.RunFrame();
        // Makes sure that the button starts red, so that blue later can only come from the click.
        Assert.Equal([255, 0, 0, 255], PixelAt(place));
        using var hand = new RealPlayer();
        // A display that has much to do tells too late where the mouse was.
        Assert.True(SpinWait.SpinUntil(ClickTurnsBlue, TimeSpan.FromSeconds(20)));

        bool ClickTurnsBlue()
        {
            // It may lie there from the last time, and only a mouse that moves tells where it is.
            hand.MoveTo(Vector2.Zero);
            // The mouse counts y from the top and the camera from the bottom: a place at 350 is 50
            // below the upper edge of the 400.
            hand.MoveTo(Raylib.GetWindowPosition() + new Vector2(place.X, 400 - place.Y));
            // Gives the window frames to learn where the mouse is before the button goes down.
            Run(window, 3);
            hand.Press();
            Run(window, frames);
            hand.Release();
            // On a slow machine the hand is elsewhere before the next frame. Who watches the mouse may take a while there, too.
            Thread.Sleep(300);
            hand.MoveTo(Vector2.Zero);
            // The click may arrive some frames late, so the colour is judged only after twenty.
            Run(window, 20);
            return PixelAt(place) is [0, 0, 255, 255];
        }

        byte[] PixelAt(Vector3 at)
        {
            window.Draw();
            return app.State<Picture>().Capture(new Rect((int)at.X, (int)at.Y, 1, 1)).Pixels!;
        }
    }

    [Fact]
    public void What_was_copied_can_be_pasted_and_a_program_that_hangs_keeps_nobody_waiting()
    {
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 400 });
        var clipboard = app.State<Device>().Clipboard;
        // Has a letter outside ASCII and a sign outside the 16-bit range, which would be damaged
        // by a narrower encoding.
        clipboard.Text = "Zoë 🙂";
        Assert.Equal("Zoë 🙂", Paste());
        using var silent = new RealPlayer();
        // Takes the clipboard away from the window and never answers. The next Paste has to end
        // all the same.
        silent.OwnClipboard();
        Assert.Equal("", Paste());

        // Our own text comes from the frames, like that of any program.
        string Paste()
        {
            // The text arrives only while frames run. Waiting for the task without running them
            // would never end.
            var text = clipboard.Read();
            while (!text.IsCompleted)
                window.RunFrame();
            return text.GetAwaiter().GetResult();
        }
    }

    [Fact]
    public void The_game_sets_the_rate_of_frames_and_hides_the_mouse_while_it_runs()
    {
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 400 });
        Run(window, 3);
        (app.State<Picture>().FrameRate, Input.Current.ShowsCursor) = (20, false);
        // Two frames for the new settings to take hold before anything is measured.
        Run(window, 2);
        Assert.True(Raylib.IsCursorHidden());
        var start = Raylib.GetTime();
        // At 20 frames a second each takes 50 milliseconds, so ten take 0.5 seconds. The limit of
        // 0.45 leaves room for inexact timing.
        Run(window, 10);
        Assert.True(Raylib.GetTime() - start > 0.45);

        (app.State<Picture>().FrameRate, Input.Current.ShowsCursor) = (0, true);
        Run(window, 2);
        Assert.False(Raylib.IsCursorHidden());
    }

    [Fact]
    public void A_texture_shows_what_its_camera_sees_the_right_way_up()
    {
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 400, IsHidden = true });
        var target = Texture.Target("mirror", 40, 20);
        var camera = new SceneObject("camera").Add<Camera>(c => (c._target, c._isOrthographic, c._background) = (target, true, new(0, 0, 1)));
        // The target shows ten units in 20 rows, two rows to a unit. The square reaches from 2 to
        // 4 units above the middle, which is rows 2 to 5 from the top.
        AddSquare(new(0, 3, 5), new(1, 0, 0));

        camera.Draw();
        // Four bytes to a pixel, so each chunk is one row of 40 pixels, the top row first.
        var rows = app.State<Picture>().Capture(target).Pixels!.Chunk(40 * 4).ToArray();

        // Column 20 in the middle. Row 4 is on the square and row 15 on background; upside down,
        // the square would fill rows 14 to 17 and both checks would fail.
        Assert.Equal([255, 0, 0, 255], rows[4].Skip(20 * 4).Take(4));
        Assert.Equal([0, 0, 255, 255], rows[15].Skip(20 * 4).Take(4));
    }

    /// <summary>
    /// Covers two ways to draw something moving before something at rest: both under one camera
    /// with the lower square marked as still, or the mover on a layer that only the second camera
    /// shows.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_rests_and_what_moves_before_it_are_the_right_way_up_in_every_frame(bool hasOwnCamera)
    {
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 300 });
        new SceneObject("camera").Add<Camera>(c => (c._isOrthographic, c._mask) = (true, 1));
        new SceneObject("second").Add<Camera>(c => (c._isOrthographic, c._mask, c._depth, c._clear) = (true, 2, 1, CameraClear.Depth));
        // Covers heights -60 to 0, and the moving square 60 to 120. The checks at -50 and 90 have
        // no square at their mirrored heights, so a flipped frame fails.
        AddSquare(new(0, -1, 20), new(0, 1, 0)).StandsStill = !hasOwnCamera;
        var bird = AddSquare(new(-0.5f, 3, 10), new(1, 0, 0));
        bird.Object.Layer = hasOwnCamera ? 1 : 0;

        for (var i = 0; i < 50; i++)
        {
            bird.Transform.Position += Vector3.UnitX * 0.02f;
            app.Step();
            // Checked in each of the fifty frames, as a single flipped one would go unnoticed at
            // the end.
            Assert.Equal([255, 0, 0, 255], PixelAt(90));
            Assert.Equal([0, 255, 0, 255], PixelAt(-50));
        }

        byte[] PixelAt(int height) => app.State<Picture>().Capture(new Rect(150, 150 + height, 1, 1)).Pixels!;
    }

    [Fact]
    public void A_picture_is_drawn_again_only_when_something_in_it_has_changed()
    {
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 300, IsHidden = true });
        // The drawer is asked directly because its DrawAll tells whether it drew.
        var drawer = (PictureDrawer)app.State<Picture>().Screen!;
        new SceneObject("camera").Add<Camera>(c => (c._isOrthographic, c._mask) = (true, 1));
        var second = new SceneObject("second").Add<Camera>(c => (c._isOrthographic, c._mask, c._depth, c._clear) = (true, 2, 1, CameraClear.Depth));
        var square = AddSquare(new(0, 0, 20), new(0, 1, 0));
        AddSquare(new(0, 3, 10), new(1, 0, 0)).Object.Layer = 1;

        // A move, a new colour and a camera switched off. They add up, and each starts from a
        // picture that has settled.
        foreach (var change in (Action[])[
            () => square.Transform.Position += Vector3.UnitX,
            () => square._materials[0]!.Color = new(0, 0, 1),
            () => second.Object.SetActive(false)])
        {
            // Five frames to settle, after which an unchanged scene must give false.
            for (var i = 0; i < 5; i++)
                Draw();
            Assert.False(Draw());
            change();
            Assert.True(Draw());
        }

        bool Draw()
        {
            app.Step();
            // Without isNeeded the drawer decides for itself whether there is anything new to
            // draw.
            return drawer.DrawAll(DrawTarget.Window(300, 300), isNeeded: false);
        }
    }

    /// <summary>
    /// On layer 0 unless the caller moves it, and unlit, so that the pixels have exactly the given
    /// colour.
    /// </summary>
    static MeshRenderer AddSquare(Vector3 place, Color color) =>
        new SceneObject("square", new Engine.Transform { _position = place }).Add<MeshRenderer>(r => (r._mesh, r._materials) = (Square(), [new("unlit", color)]));

    // Two units wide, with its front to the camera.
    static Mesh Square()
    {
        var mesh = new Mesh();
        mesh.Set([new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)], [0, 1, 2, 0, 2, 3]);
        return mesh;
    }

    /// <summary>
    /// With 0 frames it does nothing, which the shortest click relies on.
    /// </summary>
    static void Run(GameWindow window, int frames)
    {
        for (var i = 0; i < frames; i++)
            window.RunFrame();
    }
}
