/*
 * Gives the interface tests an app, a camera and a canvas to build on, plus simulated touches.
 * Coordinates passed to Add are design units from the parent's middle, while taps and drags work
 * in screen pixels. Disposing the sheet disposes its app.
 */
namespace Tests;

/// <summary>A canvas before a camera, on a screen without a window, touched as a player would.</summary>
sealed class Sheet : IDisposable
{
    public Sheet(float width = 750, float height = 1334)
    {
        App = TestApp.New(out var log);
        Log = log;
        // The app must exist by now, as it holds the screen size, and the size is set before the
        // canvas is created.
        App.State<Picture>().ScreenSize = new(width, height);
        Font.Default = Font.FromBytes("bold", Content.Painting.Fonts.Bold);
        Camera = new SceneObject("camera").Add<Camera>(c => c._isOrthographic = true);
        Canvas = new SceneObject("canvas", new RectTransform()).Add<Canvas>(c => c._camera = Camera);
    }

    public App App { get; }
    public List<JournalEntry> Log { get; }
    public Camera Camera { get; }
    public Canvas Canvas { get; }
    public SceneObject Root => Canvas.Object;

    public SceneObject Add(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var item = (parent ?? Root).AddChild(name, RectTransform.At(x, y, width, height));
        item.Add<Image>();
        return item;
    }

    /// <summary>The pixel in the middle of a rectangle.</summary>
    public Vector2 PixelOf(SceneObject item)
    {
        var rect = (RectTransform)item.Transform;
        var seen = Camera.WorldToScreen(rect.Point(new(rect.Rect.Center, 0)));
        return new(seen.X, seen.Y);
    }

    /// <summary>
    /// With zero steps the loop in Drag does not run, so its division by steps is never reached.
    /// </summary>
    public void Tap(SceneObject item) => Drag(item, Vector2.Zero, steps: 0);

    public void Drag(SceneObject item, Vector2 way, int steps = 5)
    {
        var start = PixelOf(item);
        App.Step();
        Input.Current.Move(start);
        Input.Current.Press();
        // The press gets a frame of its own before the finger moves. A way of 100 pixels in 5
        // steps then advances 20 a frame.
        App.Step();
        for (var i = 1; i <= steps; i++)
        {
            Input.Current.Move(start + way * i / steps);
            App.Step();
        }
        Input.Current.Release();
        App.Step();
    }

    public void Dispose() => App.Dispose();
}
