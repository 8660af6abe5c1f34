using System.Runtime.InteropServices;

namespace Window;

/// <summary>
/// Counts how often the mouse's buttons were pressed, as the display itself saw it. The window library only compares
/// their state from frame to frame, so a click that begins and ends within one, on a slow machine any click, escapes it.
/// </summary>
sealed unsafe partial class MouseWatch : IDisposable
{
    const int GenericEvent = 35;
    const int ButtonPress = 15;
    const int ButtonRelease = 16;
    const int AllPointers = 1;

    readonly nint _display;
    readonly int _extension;
    readonly int[] _presses = new int[4];
    readonly bool[] _isDown = new bool[4];

    MouseWatch(nint display, int extension)
    {
        (_display, _extension) = (display, extension);
        var bits = stackalloc byte[4];
        bits[ButtonPress / 8] |= 1 << ButtonPress % 8;
        bits[ButtonRelease / 8] |= 1 << ButtonRelease % 8;
        var mask = new EventMask { Device = AllPointers, Length = 4, Bits = bits };
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XFlush(display);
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

    /// <summary>Buttons are numbered as the display does it: left, middle, right, from 1 on.</summary>
    public int Presses(int button) => _presses[button];

    public bool IsDown(int button) => _isDown[button];

    public void Read()
    {
        while (XPending(_display) > 0)
        {
            Event happening;
            _ = XNextEvent(_display, &happening);
            if (happening.Type != GenericEvent || happening.Extension != _extension || XGetEventData(_display, &happening) == 0)
                continue;
            if (happening.Data->Button < _presses.Length)
                Count(happening.Data->Button, happening.Kind == ButtonPress);
            XFreeEventData(_display, &happening);
        }
    }

    public void Dispose() => _ = XCloseDisplay(_display);

    void Count(int button, bool isDown)
    {
        _isDown[button] = isDown;
        if (isDown)
            _presses[button]++;
    }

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
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Event* happening);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Event* happening);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Event* happening);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nuint window, EventMask* masks, int count);
}
