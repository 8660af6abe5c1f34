using System.Diagnostics;
using Game;
using Window;

namespace Bench;

/// <summary>What the player's room behind the lobby costs while nothing happens, with its picture.</summary>
static class RestingHome
{
    const int Frames = 60;

    public static int Run()
    {
        var player = Directory.CreateTempSubdirectory("player");
        using var app = new App(new() { Seed = 1, Network = NetworkReach.Local, DataFolder = player.FullName });
        using var window = new GameWindow(app, new() { Title = "Benchmark", Width = 750, Height = 1334 });
        Preferences.Current.SetInt("curId", 61);
        app.Scenes.Load("first");
        while (HomeRoom.Instance == null || !ScopeRegistry.Instance.HasScope(GameplayInstaller.SCOPE_NAME))
            window.RunFrame();
        app.State<Picture>().FrameRate = int.MaxValue;
        RunningGame.Find<ILevelManager>().Clear();
        RunningGame.Find<GameplayContext>().SetIsEntered(false);
        RunningGame.Find<ILevelPreview>().Preview(true);
        app.Run(3f);
        Tell("The toy alone", Measure(window));
        HomeRoom.Instance!.Show();
        app.Run(2f);
        Tell("In its room", Measure(window));
        player.Delete(recursive: true);
        return 0;
    }

    static void Tell(string what, (double Milliseconds, long Bytes) cost) => Console.WriteLine($"{what}: {cost.Milliseconds:0.0} ms, {cost.Bytes} bytes a frame");

    // Once a second the game's clock has work to do, so the middle frame counts.
    static (double Milliseconds, long Bytes) Measure(GameWindow window)
    {
        var (times, bytes) = (new double[Frames], new long[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            var (before, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            window.RunFrame();
            (times[i], bytes[i]) = (Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Array.Sort(times);
        Array.Sort(bytes);
        return (times[Frames / 2], bytes[Frames / 2]);
    }
}
