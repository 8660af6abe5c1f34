using System.Runtime.InteropServices;

namespace Window;

/// <summary>Settings by which Linux's libraries and drivers can be told something before they start.</summary>
static partial class SystemVariables
{
    /// <summary>Sets one, unless whoever started the program has.</summary>
    public static void Offer(string name, string value) => _ = SetVariable(name, value, replaces: 0);

    // The runtime's own call changes a copy that libraries never see.
    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int replaces);
}
