using System.Runtime.InteropServices;

namespace Window;

/// <summary>Finds out whether a window can open, since the window library would end the whole program if not.</summary>
static class Display
{
    public static void Demand()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is { Length: > 0 })
            return;
        if (Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 } name)
            throw new NoDisplayException("No display: the variable DISPLAY is empty.");
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library))
            throw new NoDisplayException("No display: the library libX11 is missing.");
        var display = Marshal.GetDelegateForFunctionPointer<Open>(NativeLibrary.GetExport(library, "XOpenDisplay"))(null);
        if (display == 0)
            throw new NoDisplayException($"No display: '{name}' doesn't answer.");
        Marshal.GetDelegateForFunctionPointer<Close>(NativeLibrary.GetExport(library, "XCloseDisplay"))(display);
    }

    delegate nint Open(string? name);
    delegate int Close(nint display);
}
