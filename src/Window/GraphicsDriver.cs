using System.Runtime.InteropServices;

namespace Window;

/// <summary>What the driver can do and tell beyond what the window library passes on. Only while a window is open.</summary>
static unsafe class GraphicsDriver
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

    static nint Find(string name) =>
        NativeLibrary.TryLoad(Library, out var driver) && NativeLibrary.TryGetExport(driver, name, out var address) ? address : 0;
}
