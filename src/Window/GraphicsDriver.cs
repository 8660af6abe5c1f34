using System.Runtime.InteropServices;

namespace Window;

/// <summary>What the driver can do and tell beyond what the window library passes on, mostly while a window is open.</summary>
static unsafe partial class GraphicsDriver
{
    const uint VendorName = 0x1F00;
    const uint FlatTexture = 0x0DE1;

    static string Library => OperatingSystem.IsWindows() ? "opengl32"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    /// <summary>Who made the graphics card; empty where it isn't told.</summary>
    public static string Vendor =>
        Find("glGetString") is var ask and not 0 ? Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(VendorName)) ?? "" : "";

    /// <summary>
    /// Keeps one core for the game, before the first window opens. A driver that draws in software takes all of them, and each
    /// frame waits for the last.
    /// </summary>
    public static void SpareCore()
    {
        if (OperatingSystem.IsLinux() && Environment.ProcessorCount > 2)
            SetVariable("LP_NUM_THREADS", $"{Environment.ProcessorCount - 1}", replaces: 0);
    }

    /// <summary>
    /// Copies what was drawn, from its lower left corner, onto the texture in use; false where the driver can't. Unlike a copy from
    /// frame to frame it takes a window in whatever form the card keeps its pixels.
    /// </summary>
    public static bool TryCopy(int width, int height)
    {
        var copy = (delegate* unmanaged<uint, int, int, int, int, int, int, int, void>)Find("glCopyTexSubImage2D");
        if (copy == null)
            return false;
        copy(FlatTexture, 0, 0, 0, 0, 0, width, height);
        return true;
    }

    // The runtime's own call changes a copy that drivers never see.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);

    static nint Find(string name) =>
        NativeLibrary.TryLoad(Library, out var driver) && NativeLibrary.TryGetExport(driver, name, out var address) ? address : 0;
}
