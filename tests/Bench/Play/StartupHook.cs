using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;
using Bench;
using Game;

/// <summary>
/// Rides along in the program that <see cref="StartedProgram"/> starts, where the runtime finds it by this name: notes when
/// the lobby can be tapped and ends; or, where a new player begins in the level, when the first board is seen, wins it
/// after a while, and reports the longest frames.
/// </summary>
static class StartupHook
{
    const double SecondsAtEachBoard = 10;
    const int ShownFrames = 3;
    const int TimeOfThisThread = 3;

    static readonly List<Frame> s_frames = [];
    static readonly Stopwatch s_sinceBoard = new();
    static double s_began;
    static double s_drawing;
    static double s_ended;
    static TimeSpan s_compiled;
    static int s_level;

    public static void Initialize() => AppDomain.CurrentDomain.AssemblyLoad += (_, loaded) =>
    {
        // The window is about to open, so there is an application.
        if (loaded.LoadedAssembly.GetName().Name == "Raylib-cs")
            Join(App.Current.Loop);
    };

    static void Join(FrameLoop loop)
    {
        loop.Add(Phase.Begin, Begin);
        loop.Add(Phase.Picture, () => s_drawing = Now());
        loop.Add(Phase.End, () => s_ended = Now());
    }

    static void Begin()
    {
        var compiled = JitInfo.GetCompilationTime(currentThread: true);
        if (s_ended > 0)
            s_frames.Add(new(s_drawing - s_began, s_ended - s_drawing, (compiled - s_compiled).TotalMilliseconds));
        (s_began, s_compiled) = (Now(), compiled);
        if (CanTapLobby())
        {
            Report(s_level == 0 ? $"the lobby can be tapped after {SinceStart():0.00} s" : "from the win into the lobby");
            App.Current.Quit();
        }
        else if (s_sinceBoard.Elapsed.TotalSeconds > 2 * SecondsAtEachBoard)
        {
            Report("from the win on");
            App.Current.Quit();
        }
        else if (ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context) && context is { IsStarted: true, IsOver: false })
        {
            Watch(context);
        }
    }

    static bool CanTapLobby() => ScopeRegistry.Instance.TryResolveInScope<HomeManager>(LobbyUiInstaller.SCOPE_NAME, out var home) && home.IsEntered
        && LoadingMediator.s_view.UIObj?.Get<CanvasGroup>() is not { BlocksTouches: true };

    static double SinceStart() => (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;

    static void Watch(GameplayContext context)
    {
        if (s_level == 0)
        {
            s_level = context.Id;
            s_sinceBoard.Start();
            Report($"the first board after {SinceStart():0.00} s");
        }
        else if (context.Id == s_level && s_sinceBoard.Elapsed.TotalSeconds > SecondsAtEachBoard)
        {
            Report("while it's looked at");
            RunningGame.Find<ILevelManager>().Over(true);
        }
    }

    static void Report(string what)
    {
        var longest = s_frames.OrderByDescending(frame => frame.Rules + frame.Drawing).Take(ShownFrames)
            .Select(frame => $"{frame.Rules + frame.Drawing:0} ms (drawing {frame.Drawing:0}, compiling {frame.Compiling:0})");
        Console.WriteLine($"{StartedProgram.Mark}{what}; longest frames: {string.Join(", ", longest)}");
        s_frames.Clear();
    }

    // What else the machine does, and waiting for the screen, doesn't count.
    static unsafe double Now()
    {
        var time = stackalloc long[2];
        _ = clock_gettime(TimeOfThisThread, time);
        return time[0] * 1e3 + time[1] / 1e6;
    }

    [DllImport("libc.so.6")]
    static extern unsafe int clock_gettime(int clock, long* time);

    readonly record struct Frame(double Rules, double Drawing, double Compiling);
}
