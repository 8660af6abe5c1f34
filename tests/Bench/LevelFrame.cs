using System.Diagnostics;
using Window;

namespace Bench;

/// <summary>What a frame of a level costs, beside the same scene drawn by direct calls to the window library.</summary>
static class LevelFrame
{
    const int Rounds = 7;
    const int FramesPerRound = 10;

    public static int Run()
    {
        using var app = new App(new() { Seed = 1 });
        using var window = new GameWindow(app, new() { Title = "Benchmark" });
        app.State<Picture>().FrameRate = int.MaxValue;
        LevelScene.Build();
        using var bare = new BareLevel();
        var eye = Camera.Main!.Transform;
        Measure(Turn);
        Measure(bare.Draw);
        // By turns, so that whatever else the machine does slows both.
        var (ours, theirs) = (new double[Rounds], new double[Rounds]);
        var bytes = 0L;
        for (var i = 0; i < Rounds; i++)
        {
            (ours[i], bytes) = Measure(Turn);
            (theirs[i], _) = Measure(bare.Draw);
        }
        var (engine, direct) = (ours.Min(), theirs.Min());
        Console.WriteLine($"A level's frame: {engine:0.00} ms, {bytes} bytes; by direct calls: {direct:0.00} ms; {engine / direct:0.00} times that.");
        // The first round ends with the picture that is kept from then on.
        Measure(() => window.RunFrame());
        Measure(() => window.RunFrame());
        Console.WriteLine($"While nothing moves: {Measure(() => window.RunFrame()).Milliseconds:0.00} ms.");
        return 0;

        // As while the player turns the board: what stands still isn't drawn anew.
        void Turn()
        {
            eye.Position += new Vector3(1e-5f, 0, 0);
            window.RunFrame();
        }
    }

    static (double Milliseconds, long Bytes) Measure(Action frame)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < FramesPerRound; i++)
            frame();
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / FramesPerRound, (GC.GetAllocatedBytesForCurrentThread() - bytes) / FramesPerRound);
    }
}
