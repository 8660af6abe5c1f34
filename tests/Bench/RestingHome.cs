using System.Diagnostics;
using Game;
using Kit;
using Runtime;
using Window;

namespace Bench;

/// <summary>What the lobby costs with its picture: while nothing happens, and when a window opens in it for the first time.</summary>
static class RestingHome
{
    const int Frames = 60;

    // Windows that the lobby opens by itself, one after the other.
    const int MostGreetings = 6;

    public static int Run()
    {
        var player = Directory.CreateTempSubdirectory("player");
        using var app = new App(new() { Seed = 1, Network = NetworkReach.Local, DataFolder = player.FullName });
        using var window = new GameWindow(app, new() { Title = "Benchmark", Width = 750, Height = 1334 });
        Preferences.Current.SetInt("curId", 61);
        // Or the way to the season pass would lie in the dark over all else.
        Preferences.Current.SetInt("Pass.hasSeenFtueEver", 1);
        app.Scenes.Load("first");
        while (!ScopeRegistry.Instance.HasScope(GameplayInstaller.SCOPE_NAME) || !RunningGame.Find<GameplayContext>().IsBegan)
            window.RunFrame();
        app.State<Picture>().FrameRate = int.MaxValue;
        app.Run(1f);
        for (var i = 0; i < MostGreetings; i++)
            CloseGreeting(app);
        Measure(window);
        Tell("At rest", Measure(window));
        Find<LobbyView>()._settingsButton.Click();
        Tell("The settings open", Measure(window));
        Find<HomeManager>().CloseAllOtherUI();
        app.Run(1f);
        Find<NavigationBarController>().SwitchScreen(ENavigationBarButtonId.Challenges);
        Tell("The challenges come", Measure(window));
        var season = Pass.Current.FirstActivePass!;
        season.AddPoints(60);
        season.ForcePop();
        Tell("The season pass opens", Measure(window));
        // Drawn meanwhile: its pictures come to the screen one by one.
        for (var i = 0; i < 4; i++)
            Measure(window);
        Tell("It rests", Measure(window));
        // The window takes fewer frames when nobody is there.
        Input.Current.Move(Vector2.Zero);
        QuorvinVireo.Api.WindowController.CurrentlyShownWindow!.Object.GetInChildren<ScrollView>()!.Velocity = new(0f, 4000f);
        Tell("It scrolls", Measure(window));
        player.Delete(recursive: true);
        return 0;
    }

    static void CloseGreeting(App app)
    {
        UIManager.Instance.CloseAll();
        Find<IPopupSystem>().CloseAllPopups();
        app.Run(0.5f);
    }

    static T Find<T>() where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(LobbyUiInstaller.SCOPE_NAME, out var found) ? found : throw new InvalidOperationException($"The lobby has no {typeof(T).Name}.");

    static void Tell(string what, (double Middle, double Slowest, long Bytes) cost) =>
        Console.WriteLine($"{what}: {cost.Middle:0.0} ms, at most {cost.Slowest:0.0} ms, {cost.Bytes} bytes a frame");

    // Once a second the game's clock has work to do, so the middle frame counts.
    static (double Middle, double Slowest, long Bytes) Measure(GameWindow window)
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
        return (times[Frames / 2], times[^1], bytes[Frames / 2]);
    }
}
