using System.Runtime.InteropServices;
using System.Text;
using static Window.DisplayConnection;

namespace Window;

/// <summary>
/// Asks the display of Linux for the text that was copied last. It passes the question on to the program that has the text, and
/// that one may hang: the window library would wait for it for ever.
/// </summary>
static unsafe partial class CopiedText
{
    const int Answer = 31;
    const int LongestWait = 500;
    const int MostWords = 1 << 16;

    /// <summary>Empty when there is none, or nobody answers in time.</summary>
    public static string Ask()
    {
        if (XOpenDisplay(null) is not (not 0 and var display))
            return "";
        var (clipboard, text, place) = (XInternAtom(display, "CLIPBOARD", 0), XInternAtom(display, "UTF8_STRING", 0), XInternAtom(display, "COPIED_TEXT", 0));
        var window = XCreateSimpleWindow(display, XDefaultRootWindow(display), 0, 0, 1, 1, 0, 0, 0);
        _ = XConvertSelection(display, clipboard, text, place, window, 0);
        _ = XFlush(display);
        var copied = IsAnswered(display) ? Take(display, window, place, text) : "";
        _ = XCloseDisplay(display);
        return copied;
    }

    static bool IsAnswered(nint display)
    {
        var happening = stackalloc long[24];
        for (var end = Environment.TickCount64 + LongestWait; Environment.TickCount64 < end; Wait(display, (int)Math.Max(0, end - Environment.TickCount64)))
            while (XPending(display) > 0)
            {
                _ = XNextEvent(display, happening);
                if (*(int*)happening == Answer)
                    return true;
            }
        return false;
    }

    // Nothing lies there when it was no text. What is too long for one answer would come in pieces, and is none for our fields.
    static string Take(nint display, nuint window, nuint place, nuint text)
    {
        byte* bytes = null;
        if (XGetWindowProperty(display, window, place, 0, MostWords, 1, 0, out var kind, out _, out var count, out _, &bytes) != 0 || bytes == null)
            return "";
        var copied = kind == text ? Encoding.UTF8.GetString(bytes, (int)count) : "";
        _ = XFree(bytes);
        return copied;
    }

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6")]
    private static partial nuint XCreateSimpleWindow(nint display, nuint parent, int x, int y, uint width, uint height, uint border, nuint borderColor, nuint background);

    [LibraryImport("libX11.so.6")]
    private static partial int XConvertSelection(nint display, nuint selection, nuint target, nuint place, nuint window, nuint time);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetWindowProperty(
        nint display, nuint window, nuint place, nint offset, nint length, int deletes, nuint wanted, out nuint kind, out int format, out nuint count, out nuint left, byte** bytes);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* memory);
}
