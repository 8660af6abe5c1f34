/*
 * Drives the X display directly through Xlib and its XTest extension, so that the window under
 * test gets its input from the X server as from a real mouse. All calls share the one connection
 * opened with the object and closed by Dispose. Xlib collects requests on the client's side, so
 * each action ends with a flush or a sync to send them off.
 */
using System.Runtime.InteropServices;

namespace Tests;

/// <summary>Moves and presses the mouse of the display and looks at its picture, as somebody in front of it would.</summary>
sealed partial class RealPlayer : IDisposable
{
    const int LeftButton = 1;
    /// <summary>
    /// Xlib's ZPixmap, the format that holds whole pixel values rather than separate bit planes.
    /// </summary>
    const int WholePixels = 2;

    /// <summary>
    /// A null name makes Xlib take the display from the DISPLAY variable. It returns 0 if it can't
    /// connect, and then no object comes about.
    /// </summary>
    readonly nint _display = XOpenDisplay(null) is not 0 and var display ? display : throw new Window.NoDisplayException("The display is gone.");

    public Vector2 ScreenSize => new(XDisplayWidth(_display, 0), XDisplayHeight(_display, 0));

    public void MoveTo(Vector2 place)
    {
        // Screen -1 means the one the pointer is on, and the place counts from its upper left.
        // Fractions are cut off.
        _ = XTestFakeMotionEvent(_display, -1, (int)place.X, (int)place.Y, 0);
        _ = XFlush(_display);
    }

    public void Press() => Turn(true);
    public void Release() => Turn(false);

    /// <summary>Copies something, as a program would that hangs afterwards.</summary>
    public void OwnClipboard()
    {
        // A selection needs a window as its owner. This one is never shown, and since nobody here
        // reads events, requests for the text stay unanswered.
        var window = XCreateSimpleWindow(_display, XDefaultRootWindow(_display), 0, 0, 1, 1, 0, 0, 0);
        _ = XSetSelectionOwner(_display, XInternAtom(_display, "CLIPBOARD", 0), window, 0);
        // Waits for the server, unlike a flush, so the clipboard has changed hands when the method
        // returns.
        _ = XSync(_display, 0);
    }

    /// <summary>The colours in a part of the screen, row by row.</summary>
    public nuint[] Look(Rect area)
    {
        // The area has to lie within the screen, or the server refuses the request.
        var (width, height) = ((int)area.Width, (int)area.Height);
        var picture = XGetImage(_display, XDefaultRootWindow(_display), (int)area.X, (int)area.Y, (uint)width, (uint)height, nuint.MaxValue, WholePixels);
        var pixels = new nuint[width * height];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = XGetPixel(picture, i % width, i / width);
        // The picture lies in Xlib's own memory, which the garbage collector doesn't free.
        _ = XDestroyImage(picture);
        return pixels;
    }

    /// <summary>
    /// Closing the connection also destroys the window from OwnClipboard, and with it the claim to
    /// the clipboard.
    /// </summary>
    public void Dispose() => _ = XCloseDisplay(_display);

    void Turn(bool isDown)
    {
        _ = XTestFakeButtonEvent(_display, LeftButton, isDown ? 1 : 0, 0);
        // Sends the press or release at once; otherwise it could wait in the buffer until a later
        // call.
        _ = XFlush(_display);
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XSync(nint display, int discards);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XCreateSimpleWindow(nint display, nuint parent, int x, int y, uint width, uint height, uint border, nuint borderColor, nuint background);

    [LibraryImport("libX11.so.6")]
    private static partial int XSetSelectionOwner(nint display, nuint selection, nuint owner, nuint time);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XDisplayWidth(nint display, int screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XDisplayHeight(nint display, int screen);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetImage(nint display, nuint window, int x, int y, uint width, uint height, nuint planes, int format);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XGetPixel(nint picture, int x, int y);

    [LibraryImport("libX11.so.6")]
    private static partial int XDestroyImage(nint picture);

    /// <summary>
    /// The two faked events come from a library of their own, which must be installed beside
    /// libX11.
    /// </summary>
    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeMotionEvent(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport("libXtst.so.6")]
    private static partial int XTestFakeButtonEvent(nint display, uint button, int isDown, nuint delay);
}
