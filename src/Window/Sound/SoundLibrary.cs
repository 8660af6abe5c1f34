using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Window;

/// <summary>What the sound libraries of Linux have to be told before the device opens.</summary>
static unsafe class SoundLibrary
{
    /// <summary>They fill the terminal with complaints when there is no device; one line of ours is enough.</summary>
    public static void Hush()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out var library)
            && NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out var setHandler))
            _ = ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)setHandler)(&Ignore);
    }

    /// <summary>How many milliseconds of sound wait in the device, unless the player has chosen that.</summary>
    public static void MixAhead(string milliseconds)
    {
        if (OperatingSystem.IsLinux())
            SystemVariables.Offer("PULSE_LATENCY_MSEC", milliseconds);
    }

    /// <summary>By what name the system's volume list shows the program, instead of its file's.</summary>
    public static void Introduce(string name)
    {
        if (OperatingSystem.IsLinux())
            SystemVariables.Offer("PULSE_PROP_application.name", name);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* format)
    {
    }
}
