/*
 * Stamps the clock in the loop's Begin phase and adds the elapsed milliseconds to the figures in
 * the End phase, so a caller only resets it, runs frames and reads; the mean is Total / Frames.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>Times every frame from its first system to its last.</summary>
sealed class FrameWatch
{
    long _start;

    public FrameWatch(App app)
    {
        app.Loop.Add(Phase.Begin, () => _start = Stopwatch.GetTimestamp());
        app.Loop.Add(Phase.End, Count);
    }

    public int Frames { get; private set; }
    public double Total { get; private set; }
    public double Slowest { get; private set; }

    public void Reset() => (Frames, Total, Slowest) = (0, 0, 0);

    void Count()
    {
        var milliseconds = Stopwatch.GetElapsedTime(_start).TotalMilliseconds;
        Frames++;
        Total += milliseconds;
        Slowest = Math.Max(Slowest, milliseconds);
    }
}
