using System.Runtime.InteropServices;

namespace Window;

/// <summary>What the driver tells of itself, which the window library keeps to itself.</summary>
static unsafe class GraphicsDriver
{
    const uint VendorName = 0x1F00;

    static string Library => OperatingSystem.IsWindows() ? "opengl32"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1";

    /// <summary>Who made the graphics card; empty where it isn't told. Only while a window is open.</summary>
    public static string Vendor =>
        NativeLibrary.TryLoad(Library, out var driver) && NativeLibrary.TryGetExport(driver, "glGetString", out var ask)
            ? Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)ask)(VendorName)) ?? ""
            : "";
}
