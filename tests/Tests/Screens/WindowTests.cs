/*
 * Opens a real window with one red button, clicks it with the display's own mouse and checks that
 * its pixel turns blue. The test covers the whole way from the input of the system to the drawn
 * picture, and is skipped where no display is named. Frames run only when the test asks for them.
 */
using Raylib_cs;
using Window;
using Color = Engine.Color;
using Image = Engine.Image;

namespace Tests.Screens;

/// <summary>Needs a display, a virtual one is enough.</summary>
[Collection("One window at a time")]
public class WindowTests
{
    [Fact]
    public void A_button_pressed_with_the_mouse_changes_the_picture()
    {
        Assert.SkipWhen(Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 }, "There is no display.");
        using var app = TestApp.New();
        using var window = new GameWindow(app, new() { Width = 300, Height = 400 });
        var camera = new SceneObject("camera").Add<Camera>(c => c._background = Color.White);
        var canvas = new SceneObject("canvas", new RectTransform());
        canvas.Add<Canvas>(c => c._camera = camera);
        var button = canvas.AddChild("button", RectTransform.At(0, 200, 300, 200));
        var face = button.Add<Image>(image => image._color = new(1, 0, 0));
        button.Add<Button>().Clicked.Add(() => face.Color = new(0, 0, 1));
        var place = camera.WorldToScreen(button.Transform.Position);

        window.RunFrame();
        Assert.Equal([255, 0, 0, 255], PixelAt(place));
        using var hand = new RealPointer();
        // The place on the screen counts its height from the bottom, the mouse from the top, hence
        // 400 - Y with the window's height of 400. The window's own position turns this into a
        // place on the display.
        hand.MoveTo(Raylib.GetWindowPosition() + new Vector2(place.X, 400 - place.Y));
        // The event travels through the display's server, so it gets a few frames to arrive before
        // the next one is sent.
        Run(window, 3);
        hand.Press();
        Run(window, 3);
        hand.Release();
        Run(window, 20);

        Assert.Equal([0, 0, 255, 255], PixelAt(place));

        byte[] PixelAt(Vector3 at)
        {
            // Draws anew before reading, so the pixel shows the current state of the scene.
            window.Draw();
            return app.State<Picture>().Capture(new Rect((int)at.X, (int)at.Y, 1, 1)).Pixels!;
        }
    }

    static void Run(GameWindow window, int frames)
    {
        for (var i = 0; i < frames; i++)
            window.RunFrame();
    }
}
