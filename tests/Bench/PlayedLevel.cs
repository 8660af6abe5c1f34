/*
 * Steps an app without a window through the board with the most screws and prints what it costs.
 * The first build is timed from loading the scene, then twelve more after restarting the level in
 * the same process, and last the mean time and allocation of 600 untouched frames. The app works
 * in a temporary folder, which is deleted only after the app is disposed.
 */
using System.Diagnostics;
using Content.Boards;
using Game;

namespace Bench;

/// <summary>What the largest level costs: its building, when the player sees a frame stand still, and each frame after that.</summary>
static class PlayedLevel
{
    const int Frames = 600;
    const int Rounds = 12;

    public static int Run()
    {
        var largest = Road.Boards.MaxBy(board => board.ScrewCount)!;
        var folder = Directory.CreateTempSubdirectory("bench-");
        using (var app = new App(new() { Seed = 1, DataFolder = folder.FullName }))
        {
            // Levels count from 1 and the list from 0, so the board at index 41 is stored as level
            // 42.
            Preferences.Current.SetInt("curId", Road.Boards.ToList().IndexOf(largest) + 1);
            app.Scenes.Load("first");
            var cold = LongestFrameUntilStarted(app);
            ScopeRegistry.Instance.TryResolveInScope<ILevelManager>(GameplayInstaller.SCOPE_NAME, out var levels);
            var warm = new double[Rounds];
            for (var i = 0; i < Rounds; i++)
            {
                app.Run(4f);
                levels!.Restart();
                warm[i] = LongestFrameUntilStarted(app);
            }
            app.Run(6f);
            var (time, bytes) = Measure(app);
            // The least of the rounds is shown, as compiling or a busy machine can only make a
            // round slower.
            Console.WriteLine($"The {largest.Name} with {largest.ScrewCount} screws: built in {cold:0} ms at first, {warm.Min():0.0} ms later.");
            Console.WriteLine($"A frame while nobody taps: {time:0.000} ms, {bytes} bytes.");
        }
        folder.Delete(recursive: true);
        return 0;
    }

    static double LongestFrameUntilStarted(App app)
    {
        var longest = 0.0;
        // Until the scene has made the scope there is no context to ask, so that is checked first.
        // A level that has already started takes no step and gives 0.
        while (!ScopeRegistry.Instance.TryGetScope(GameplayInstaller.SCOPE_NAME, out _) || !IsStarted())
        {
            var start = Stopwatch.GetTimestamp();
            app.Step();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return longest;

        static bool IsStarted() => ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context) && context.IsStarted;
    }

    static (double Milliseconds, long Bytes) Measure(App app)
    {
        var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
        for (var i = 0; i < Frames; i++)
            app.Step();
        // Whole-number division drops the rest: 599 bytes over 600 frames show as 0.
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames);
    }
}
