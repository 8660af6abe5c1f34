using System.Runtime.InteropServices;

namespace Window;

/// <summary>
/// Makes sure that a window can open, since the window library would end the whole program if not. It is held until the
/// window is there: a virtual screen starts over when the last one leaves it, and answers nobody meanwhile.
/// </summary>
sealed class Display : IDisposable
{
    const int Tries = 20;
    const int PauseBetweenTries = 50;

    readonly nint _library;
    readonly nint _connection;

    public Display()
    {
        if (!OperatingSystem.IsLinux())
            return;
        if (Environment.GetEnvironmentVariable("DISPLAY") is not { Length: > 0 } name)
            throw new NoDisplayException("No display: the variable DISPLAY is empty.");
        if (!NativeLibrary.TryLoad("libX11.so.6", out _library))
            throw new NoDisplayException("No display: the library libX11 is missing.");
        var open = Marshal.GetDelegateForFunctionPointer<Open>(NativeLibrary.GetExport(_library, "XOpenDisplay"));
        for (var tries = 1; (_connection = open(null)) == 0 && tries < Tries; tries++)
            Thread.Sleep(PauseBetweenTries);
        if (_connection == 0)
            throw new NoDisplayException($"No display: '{name}' doesn't answer.");
    }

    public void Dispose()
    {
        if (_connection != 0)
            Marshal.GetDelegateForFunctionPointer<Close>(NativeLibrary.GetExport(_library, "XCloseDisplay"))(_connection);
    }

    delegate nint Open(string? name);
    delegate int Close(nint display);
}
