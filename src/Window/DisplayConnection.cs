using System.Runtime.InteropServices;

namespace Window;

/// <summary>Our own line to the display of Linux, beside that of the window library: for what that doesn't tell, or tells too late.</summary>
static unsafe partial class DisplayConnection
{
    const short HasInput = 1;

    /// <summary>Waits until the display has something to tell, but not longer than this.</summary>
    public static void Wait(nint display, int milliseconds)
    {
        var connection = new Connection { Number = XConnectionNumber(display), Wanted = HasInput };
        _ = poll(&connection, 1, milliseconds);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    public static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    public static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    public static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    public static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    public static partial int XNextEvent(nint display, void* happening);

    [LibraryImport("libX11.so.6")]
    private static partial int XConnectionNumber(nint display);

    [LibraryImport("libc")]
    private static partial int poll(Connection* connections, nuint count, int milliseconds);

    struct Connection
    {
        public int Number;
        public short Wanted;
        public short Found;
    }
}
