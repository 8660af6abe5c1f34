/*
 * Runs the real game in a window and prints its resident memory once the first level has been
 * shown, then after each round of opening and closing windows. Run works in two processes: the
 * first finds no allocator setting, so it starts the same program again with one and passes on its
 * exit code, and the second measures. Windows finds the candidates by reflection, TryVisit shows
 * each for a moment, and Show drives the frames in between. The figures come from
 * /proc/self/status, so this needs Linux.
 */
using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using Content.Painting;
using Game;
using Runtime;
using Window;

namespace Bench;

/// <summary>
/// What memory the game holds in its first level, and after every round through all windows that open without being handed anything.
/// Where pictures are drawn in software, they lie in it too.
/// </summary>
static class HeldMemory
{
    const string Allocation = "GLIBC_TUNABLES";
    const int Rounds = 3;

    public static int Run()
    {
        // The variable is also the mark by which the child knows itself; without it each child
        // would start another. A value that the caller has set is kept, and measured directly.
        if (Environment.GetEnvironmentVariable(Allocation) == null)
            return RunAsPlayed();
        var player = Directory.CreateTempSubdirectory("player");
        using var app = new App(new() { Seed = 1, Network = NetworkReach.Local, DataFolder = player.FullName });
        using var window = new GameWindow(app, new() { Title = "Benchmark" });
        app.Scenes.Load("first");
        while (!ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context) || !context.IsStarted)
            window.RunFrame();
        Show(window, seconds: 10);
        Tell("In the first level");
        Console.WriteLine($"  pictures there besides the everyday ones: {string.Join(' ', FindSpecialPictures(app))}");
        for (var round = 1; round <= Rounds; round++)
        {
            // Counting is what makes the visits happen: the predicate opens and closes each
            // window, and only those that opened are counted.
            var count = Windows().Count(info => TryVisit(info, window));
            Show(window, seconds: 10);
            Tell($"After round {round} through {count} windows");
        }
        player.Delete(recursive: true);
        return 0;
    }

    /// <summary>With memory handed out as ./play has it, which is settled before a program begins.</summary>
    static int RunAsPlayed()
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, "memory") { Environment = { [Allocation] = StartedProgram.Allocation } };
        using var program = Process.Start(start)!;
        program.WaitForExit();
        return program.ExitCode;
    }

    /// <summary>
    /// Looks in the game's assembly for static fields of exactly this type. Types with open type
    /// parameters are skipped, as their static fields have no value to read.
    /// </summary>
    static IEnumerable<UIInfo> Windows() => typeof(GameplayContext).Assembly.GetTypes()
        .Where(static type => !type.ContainsGenericParameters && type != typeof(LoadingMediator))
        .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        .Where(static field => field.FieldType == typeof(UIInfo))
        .Select(static field => (UIInfo)field.GetValue(null)!);

    static bool TryVisit(UIInfo info, GameWindow window)
    {
        // A window that is open already belongs to the game's own course, and closing it here
        // would disturb that.
        if (info.IsOpen)
            return false;
        // These two exceptions are taken to mean that the window needs something handed to it;
        // others end the run.
        try
        {
            UIManager.Instance.ShowUI(info);
        }
        catch (Exception exception) when (exception is NullReferenceException or InvalidOperationException)
        {
            return false;
        }
        Show(window, seconds: 0.7);
        UIManager.Instance.CloseUI(info);
        Show(window, seconds: 0.1);
        return true;
    }

    static void Show(GameWindow window, double seconds)
    {
        // Real time decides, not a number of frames, and the last frame may run past the limit.
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds;)
            window.RunFrame();
    }

    static IEnumerable<string> FindSpecialPictures(App app)
    {
        var pictures = app.Content.Open("pictures")!;
        return Pictures.Groups.Skip(1).SelectMany(static family => family).Select(static picture => picture.Name).Where(pictures.Has);
    }

    // Files that are mapped count as resident too, though the system can drop them at any time.
    static void Tell(string what) =>
        Console.WriteLine($"{what}: {Read("RssAnon") + Read("RssShmem")} MiB, beside {Read("RssFile")} MiB of mapped files");

    /// <summary>
    /// A line such as "RssAnon:   123456 kB" splits at white space into three parts, of which the
    /// second is the number. Whole division by 1024 then rounds down, here to 120 MiB.
    /// </summary>
    static int Read(string kind) => int.Parse(
        File.ReadLines("/proc/self/status").First(line => line.StartsWith(kind, StringComparison.Ordinal)).Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)[1],
        CultureInfo.InvariantCulture) / 1024;
}
