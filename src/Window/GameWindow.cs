using Raylib_cs;
using Window.Drawing;
using Image = Raylib_cs.Image;

namespace Window;

/// <summary>Shows an application in a window: runs its frames, draws them and hands over what the player does.</summary>
public sealed class GameWindow : IDisposable
{
    const int UsualRate = 60;
    const float MillimetresPerInch = 25.4f;
    const int ShortestSide = 240;
    const double LateAfter = 0.03;

    /// <summary>The most of the monitor's height that a new window takes.</summary>
    const float LargestShare = 0.9f;

    /// <summary>The least of it, so that a very fine one doesn't show a tiny window.</summary>
    const float SmallestShare = 0.6f;

    /// <summary>In frames a second, while the player works in another window or has left.</summary>
    const int RestingRate = 20;

    /// <summary>In seconds without a sign of the player.</summary>
    const double LongAbsence = 20;

    /// <summary>In seconds. What another window has covered is lost on some displays, so that a picture is shown anew though nothing in it has changed.</summary>
    const double LongestRest = 1;

    readonly App _app;
    readonly Picture _picture;
    readonly Input _input;
    readonly bool _isHidden;
    readonly MouseWatch? _mouse;
    readonly Hands _hands;
    readonly SoundOutput? _sound;
    readonly Housekeeping _housekeeping = new();
    PictureDrawer _drawer = null!;
    DrawTarget _target;
    double _frameStart;
    float _frameTime;
    double _shownAt;
    bool _hasNewPicture;

    /// <summary>Opens the window. Throws a <see cref="NoDisplayException"/> where there is nothing to show it on.</summary>
    public GameWindow(App app, WindowOptions? options = null)
    {
        options ??= new();
        (_app, _picture, _input) = (app, app.State<Picture>(), app.State<Input>());
        var expected = new ExpectedPictures();
        _picture.Screen = expected;
        if (options.StepsMeanwhile)
            app.StepDuring(() => Open(options, expected));
        else
            Open(options, expected);
        _picture.Screen = _drawer;
        _app.State<Device>().GraphicsVendor = GraphicsDriver.Vendor;
        _isHidden = options.IsHidden;
        _mouse = _isHidden ? null : MouseWatch.Open();
        _hands = new(_input, _picture, _mouse);
        _frameStart = Raylib.GetTime();
        _target = _isHidden ? TargetOf(options.Width, options.Height) : TargetOf(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (_isHidden)
            return;
        _app.State<Device>().Clipboard = new SystemClipboard();
        if (Raylib.GetMonitorPhysicalWidth(Raylib.GetCurrentMonitor()) is > 0 and var width)
            _picture.DotsPerInch = Raylib.GetMonitorWidth(Raylib.GetCurrentMonitor()) * MillimetresPerInch / width;
        _app.Loop.Add(Phase.Picture, DrawNews);
        _sound = new(app, options.Title);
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
        FollowSize();
        FollowCursor();
        _hands.Read();
        var hasFocus = Raylib.IsWindowFocused();
        // The library lets go of the mouse then, which is no click.
        if (_app.HasFocus && !hasFocus)
            TouchDispatcher.Current.CancelAll();
        if (_app.HasFocus != hasFocus)
            _shownAt = 0;
        _app.SetFocus(hasFocus);
        _app.SetPaused(Raylib.IsWindowMinimized());
        // A paused game has put things away, its database for one; it runs no frames.
        if (!_app.IsPaused)
            _app.Step(Math.Max(_frameTime, 0.001f));
        EndFrame();
        return !_app.IsQuitting;
    }

    public void Resize(int width, int height)
    {
        if (_isHidden)
        {
            _target.Dispose();
            _target = TargetOf(width, height);
        }
        else
        {
            Raylib.SetWindowSize(width, height);
        }
    }

    /// <summary>Draws the scene as it stands and writes it to a PNG file.</summary>
    public unsafe void Save(string path)
    {
        Draw();
        var pixels = _target.Read(new(0, 0, _target.Width, _target.Height));
        fixed (byte* data = pixels)
        {
            var image = new Image
            {
                Data = data, Width = _target.Width, Height = _target.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            };
            if (!Raylib.ExportImage(image, path))
                throw new IOException($"The picture can't be written to '{path}'.");
        }
    }

    public void Dispose()
    {
        if (!Raylib.IsWindowReady())
            return;
        _app.Loop.Remove(Phase.Picture, DrawNews);
        _picture.Screen = null;
        _sound?.Dispose();
        _mouse?.Dispose();
        _target.Dispose();
        _drawer.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Draws the scene as it stands, whatever the frames do.</summary>
    internal void Draw() => _drawer.DrawAll(_target);

    void DrawNews()
    {
        var now = Raylib.GetTime();
        _hasNewPicture = _drawer.DrawAll(_target, isLate: now - _frameStart > LateAfter, isNeeded: now - _shownAt > LongestRest);
        if (_hasNewPicture)
            _shownAt = now;
    }

    void Open(WindowOptions options, ExpectedPictures expected)
    {
        GraphicsDriver.SpareCore();
        using var display = new Display();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // Else the library sleeps as soon as the window is minimised, before the application has heard of it.
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | ConfigFlags.ResizableWindow | ConfigFlags.Msaa4xHint | ConfigFlags.VSyncHint
            | (options.IsHidden ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        if (!Raylib.IsWindowReady())
            throw new NoDisplayException("The window can't be opened: the display offers no OpenGL 3.3.");
        if (!options.IsHidden)
        {
            // The library remembers the flags of an earlier window.
            Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
            FitMonitor(mayGrow: options.HasUsualSize);
            ShowIcon(options.Icon);
        }
        Raylib.SetExitKey(KeyboardKey.Null);
        _drawer = new(_picture, expected);
        if (!options.IsHidden)
            _drawer.Prepare(DrawTarget.Window(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));
    }

    static void ShowIcon(string file)
    {
        if (!File.Exists(file))
            return;
        var icon = Raylib.LoadImage(file);
        if (Raylib.IsImageValid(icon))
            Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    // An upright window is soon taller than a laptop's screen.
    static void FitMonitor(bool mayGrow)
    {
        Raylib.SetWindowMinSize(ShortestSide, ShortestSide);
        var monitor = Raylib.GetCurrentMonitor();
        var room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var size = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var height = Math.Clamp(size.Y, mayGrow ? room.Y * SmallestShare : 0, room.Y * LargestShare);
        if (room.Y <= 0 || height == size.Y)
            return;
        size *= height / size.Y;
        var place = Raylib.GetMonitorPosition(monitor) + (room - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
    }

    void FollowSize()
    {
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (!_isHidden && (_target.Width, _target.Height) != (width, height))
            (_target, _shownAt) = (TargetOf(width, height), 0);
    }

    void FollowCursor()
    {
        if (Raylib.IsCursorHidden() != _input.ShowsCursor)
            return;
        if (_input.ShowsCursor)
            Raylib.ShowCursor();
        else
            Raylib.HideCursor();
    }

    // The library's own end of a frame would also film the window into a file when the player presses F12.
    void EndFrame()
    {
        if (_hasNewPicture)
            Raylib.SwapScreenBuffer();
        _hasNewPicture = false;
        _housekeeping.EndFrame();
        if (_frameStart + 1.0 / FrameRate() - Raylib.GetTime() is > 0 and var rest)
            Raylib.WaitTime(rest);
        var now = Raylib.GetTime();
        (_frameTime, _frameStart) = ((float)(now - _frameStart), now);
        // A minimised window sleeps until something happens to it.
        if (_app.IsPaused)
            Raylib.EnableEventWaiting();
        Raylib.PollInputEvents();
        Raylib.DisableEventWaiting();
    }

    int FrameRate()
    {
        var rate = _picture.FrameRate > 0 ? _picture.FrameRate
            : Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var ownRate ? ownRate : UsualRate;
        var isPlayed = _app.HasFocus && Raylib.GetTime() - _hands.LastMove < LongAbsence;
        return isPlayed ? rate : Math.Min(rate, RestingRate);
    }

    DrawTarget TargetOf(int width, int height)
    {
        _picture.ScreenSize = new(width, height);
        return _isHidden ? new(width, height, null) : DrawTarget.Window(width, height);
    }
}
