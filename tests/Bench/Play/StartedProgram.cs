using System.Diagnostics;

namespace Bench;

/// <summary>How long the program itself takes to its first board, for a new player and for one who comes back.</summary>
static class StartedProgram
{
    /// <summary>Begins the lines of the one who rides along.</summary>
    public const string Mark = "bench: ";

    public static int Run()
    {
        var player = Directory.CreateTempSubdirectory("player");
        foreach (var who in (string[])["A new player", "The same again"])
        {
            Console.WriteLine(who);
            Start(player.FullName);
        }
        player.Delete(recursive: true);
        return 0;
    }

    static void Start(string player)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "../../../../../src/Desktop/bin/Debug/net10.0/Desktop"))
        {
            RedirectStandardOutput = true,
            Environment = { ["XDG_DATA_HOME"] = player, ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location },
        };
        using var program = Process.Start(start)!;
        while (program.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith(Mark, StringComparison.Ordinal))
                Console.WriteLine($"  {line[Mark.Length..]}");
        program.WaitForExit();
    }
}
