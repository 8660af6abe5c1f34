using System.Diagnostics;

namespace Tests;

/// <summary>A program that counts aloud what it has stored, until it is killed in the middle of it.</summary>
static class KilledProgram
{
    /// <summary>Lets it live this long after its first word, and returns its last.</summary>
    public static int Run(int milliseconds, params string[] arguments)
    {
        using var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Bench"), arguments) { RedirectStandardOutput = true })!;
        var output = program.StandardOutput.BaseStream;
        var last = new byte[4];
        output.ReadExactly(last);
        var killer = Task.Run(async () =>
        {
            await Task.Delay(milliseconds);
            program.Kill();
        });
        var next = new byte[4];
        while (output.ReadAtLeast(next, 4, throwOnEndOfStream: false) == 4)
            next.CopyTo(last, 0);
        killer.Wait();
        program.WaitForExit();
        return BitConverter.ToInt32(last);
    }
}
