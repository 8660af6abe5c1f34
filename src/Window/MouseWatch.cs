using System.Runtime.InteropServices;
using static Window.DisplayConnection;

namespace Window;

/// <summary>
/// Notes every press and release of the mouse's buttons, and where it happened, as the display itself saw it. The window
/// library only compares their state from frame to frame. On a slow machine whole clicks escape it, and the mouse is
/// elsewhere before the frame has ended.
/// </summary>
sealed unsafe partial class MouseWatch : IDisposable
{
    const int GenericEvent = 35;
    const int ButtonPress = 15;
    const int ButtonRelease = 16;
    const int AllPointers = 1;
    const int LongestWait = 100;

    readonly nint _display;
    readonly int _extension;
    readonly List<Turn> _turns = [];
    readonly Thread _listener;
    volatile bool _isOver;

    MouseWatch(nint display, int extension)
    {
        (_display, _extension) = (display, extension);
        var bits = stackalloc byte[4];
        bits[ButtonPress / 8] |= 1 << ButtonPress % 8;
        bits[ButtonRelease / 8] |= 1 << ButtonRelease % 8;
        var mask = new EventMask { Device = AllPointers, Length = 4, Bits = bits };
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XFlush(display);
        // The display tells where the mouse is, not where it was, so somebody has to ask at once.
        _listener = new(Listen) { Name = "mouse", IsBackground = true };
        _listener.Start();
    }

    /// <summary>Null where the display can't tell.</summary>
    public static MouseWatch? Open()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libXi.so.6", out _) || XOpenDisplay(null) is not (not 0 and var display))
            return null;
        var (major, minor) = (2, 2);
        if (XQueryExtension(display, "XInputExtension", out var extension, out _, out _) != 0 && XIQueryVersion(display, ref major, ref minor) == 0)
            return new(display, extension);
        _ = XCloseDisplay(display);
        return null;
    }

    /// <summary>Hands over what has happened since the last time.</summary>
    public void Take(List<Turn> turns)
    {
        turns.Clear();
        lock (_turns)
        {
            turns.AddRange(_turns);
            _turns.Clear();
        }
    }

    public void Dispose()
    {
        _isOver = true;
        // The display's library doesn't bear it when the program ends under its hands.
        _listener.Join();
    }

    void Listen()
    {
        while (!_isOver)
            if (XPending(_display) > 0)
                Read();
            else
                Wait(_display, LongestWait);
        _ = XCloseDisplay(_display);
    }

    void Read()
    {
        Event happening;
        _ = XNextEvent(_display, &happening);
        if (happening.Type != GenericEvent || happening.Extension != _extension || XGetEventData(_display, &happening) == 0)
            return;
        _ = XQueryPointer(_display, XDefaultRootWindow(_display), out _, out _, out var x, out var y, out _, out _, out _);
        lock (_turns)
            _turns.Add(new(happening.Data->Button, happening.Kind == ButtonPress, new(x, y)));
        XFreeEventData(_display, &happening);
    }

    /// <summary>Buttons are numbered as the display does it: left, middle, right, from 1 on. Places count from its upper left corner.</summary>
    public readonly record struct Turn(int Button, bool IsDown, Vector2 Place);

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    struct Event
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public ButtonData* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct ButtonData
    {
        [FieldOffset(56)] public int Button;
    }

    struct EventMask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(nint display, nuint window, out nuint root, out nuint child, out int x, out int y, out int windowX, out int windowY, out uint mask);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* happening);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* happening);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);
}
