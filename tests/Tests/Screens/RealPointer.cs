/*
 * Sends real mouse events to an X11 display through the XTest extension, so that a window receives
 * them the way it receives a user's input. The connection is opened with the object and closed by
 * Dispose, and every move, press and release goes through it.
 */
using System.Runtime.InteropServices;

namespace Tests.Screens;

/// <summary>Moves and presses the mouse of the display, as a hand on the table would.</summary>
sealed partial class RealPointer : IDisposable
{
    const int LeftButton = 1;

    /// <summary>
    /// For a null name Xlib takes the display from the DISPLAY variable.
    /// </summary>
    readonly nint _display = XOpenDisplay(null);

    public void MoveTo(Vector2 place)
    {
        // Screen -1 means the one the pointer is on. The casts drop fractions of a pixel, and a
        // delay of 0 sends the event at once.
        _ = XTestFakeMotionEvent(_display, -1, (int)place.X, (int)place.Y, 0);
        _ = XFlush(_display);
    }

    public void Press() => Turn(true);
    public void Release() => Turn(false);

    public void Dispose() => _ = XCloseDisplay(_display);

    void Turn(bool isDown)
    {
        _ = XTestFakeButtonEvent(_display, LeftButton, isDown ? 1 : 0, 0);
        // Xlib collects requests in a buffer; without the flush the event could wait there while
        // the test goes on.
        _ = XFlush(_display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);
}
