using Raylib_cs;
using Window.Drawing;

namespace Window;

/// <summary>What a window looks like when it opens.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = "";
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 960;

    /// <summary>A hidden window still draws: for pictures that are written to files.</summary>
    public bool IsHidden { get; init; }
}

/// <summary>Shows an application in a window: runs its frames, draws them and hands over what the player does.</summary>
public sealed class GameWindow : IDisposable
{
    const int FramesPerSecond = 60;

    readonly App _app;
    readonly Picture _picture;
    readonly PictureDrawer _drawer;
    DrawTarget _target;

    /// <summary>Opens the window. Throws a <see cref="NoDisplayException"/> where there is nothing to show it on.</summary>
    public GameWindow(App app, WindowOptions? options = null)
    {
        options ??= new();
        Display.Demand();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.Msaa4xHint | ConfigFlags.VSyncHint
            | (options.IsHidden ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        if (!Raylib.IsWindowReady())
            throw new NoDisplayException("The window can't be opened: the display offers no OpenGL 3.3.");
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(FramesPerSecond);
        (_app, _picture) = (app, app.State<Picture>());
        _drawer = new(app);
        _picture.Screen = _drawer;
        _target = FitTarget();
        _app.Loop.Add(Phase.Picture, Draw);
    }

    /// <summary>Runs frames until the player closes the window or the application quits.</summary>
    public void Run()
    {
        while (RunFrame())
        {
        }
    }

    /// <summary>Runs one frame, as long as the last one took; false when it was the last.</summary>
    public bool RunFrame()
    {
        if (Raylib.WindowShouldClose())
            _app.Quit();
        if (_app.IsQuitting)
            return false;
        _target = FitTarget();
        _app.SetFocus(Raylib.IsWindowFocused());
        _app.SetPaused(Raylib.IsWindowMinimized());
        _app.Step(Math.Max(Raylib.GetFrameTime(), 0.001f));
        // Shows the picture, waits for the screen and reads the player's hands.
        Raylib.EndDrawing();
        return !_app.IsQuitting;
    }

    public void Dispose()
    {
        _app.Loop.Remove(Phase.Picture, Draw);
        _picture.Screen = null;
        _drawer.Dispose();
        Raylib.CloseWindow();
    }

    void Draw() => _drawer.DrawAll(_target);

    DrawTarget FitTarget()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        _picture.ScreenSize = new(width, height);
        return _target != null && _target.Width == width && _target.Height == height ? _target : DrawTarget.Window(width, height);
    }
}
