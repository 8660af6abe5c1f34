using System.Diagnostics;

namespace Bench;

/// <summary>How long the program itself takes to its first screen, for a new player, for one who comes back, and for one who knows the lobby.</summary>
static class StartedProgram
{
    /// <summary>Begins the lines of the one who rides along.</summary>
    public const string Mark = "bench: ";

    /// <summary>How ./play has memory handed out.</summary>
    public const string Allocation = "glibc.malloc.hugetlb=1:glibc.malloc.mmap_threshold=1048576";

    const int KnownPlayersLevel = 12;

    public static int Run()
    {
        var player = Directory.CreateTempSubdirectory("player");
        foreach (var who in (string[])["A new player", "The same again", "A known player", "The same again"])
        {
            if (who == "A known player")
                Know(Path.Combine(player.FullName, "Toys and Screws"));
            Console.WriteLine(who);
            Start(player.FullName);
        }
        player.Delete(recursive: true);
        return 0;
    }

    static void Know(string player)
    {
        using var app = new App(new() { DataFolder = player });
        Preferences.Current.SetInt("curId", KnownPlayersLevel);
    }

    static void Start(string player)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "../../../../../src/Desktop/bin/Debug/net10.0/Desktop"))
        {
            RedirectStandardOutput = true,
            Environment =
            {
                ["XDG_DATA_HOME"] = player,
                ["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location,
                ["GLIBC_TUNABLES"] = Allocation,
            },
        };
        using var program = Process.Start(start)!;
        while (program.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith(Mark, StringComparison.Ordinal))
                Console.WriteLine($"  {line[Mark.Length..]}");
        program.WaitForExit();
    }
}
