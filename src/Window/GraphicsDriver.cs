using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window;

/// <summary>What the driver can do and tell beyond what the window library passes on, mostly while a window is open.</summary>
static unsafe class GraphicsDriver
{
    const uint VendorName = 0x1F00;
    const uint FlatTexture = 0x0DE1;
    const int FourChannels = 0x1908;
    const int OneByteEach = 0x8058;
    const uint Bytes = 0x1401;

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
            SystemVariables.Offer("LP_NUM_THREADS", $"{Environment.ProcessorCount - 1}");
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

    /// <summary>Sends a picture with its halvings, one after the other.</summary>
    public static void Fill(uint texture, int width, int height, void* pixels, int levels)
    {
        var send = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Find("glTexImage2D");
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(texture);
        for (var level = 0; level < levels; level++)
        {
            send(FlatTexture, level, OneByteEach, width, height, 0, FourChannels, Bytes, pixels);
            pixels = (uint*)pixels + (long)width * height;
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        }
        Rlgl.DisableTexture();
    }

    static nint Find(string name) =>
        NativeLibrary.TryLoad(Library, out var driver) && NativeLibrary.TryGetExport(driver, name, out var address) ? address : 0;
}
