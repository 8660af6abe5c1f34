/*
 * Moves, turns and scales 1,000 items in two ways and prints time and allocated bytes per frame
 * for both. App.Step drives the three components on each scene object, while Plain does the same
 * arithmetic over arrays, so the difference is what the engine adds. Whoever changes a component
 * must change the matching loop in Plain, or the comparison no longer holds.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What a frame costs with 1,000 objects of 3 components each, beside the same work in a plain loop.</summary>
static class MovingObjects
{
    const int Count = 1000;
    const int Frames = 2000;
    const float Delta = 1f / 60f;

    public static int Run()
    {
        using var app = new App();
        for (var i = 0; i < Count; i++)
        {
            var item = new SceneObject("item");
            item.Transform.Position = new(i, 0, 0);
            item.Add<Drift>();
            item.Add<Spin>();
            item.Add<Pulse>();
        }
        var plain = new Plain();
        Measure("scene objects", () => app.Step(Delta));
        Measure("plain loop", plain.Step);
        return 0;
    }

    static void Measure(string name, Action frame)
    {
        // An unmeasured run first, so that compiling and first-time allocations stay out of the
        // figures.
        for (var i = 0; i < Frames; i++)
            frame();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
            frame();
        var time = Stopwatch.GetElapsedTime(start).TotalMicroseconds / Frames;
        // Read before the line is printed, whose text allocates too. Only this thread's
        // allocations count.
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"{name,-14} {time,8:F1} µs and {(double)bytes / Frames:F1} bytes a frame");
    }

    sealed class Drift : Component
    {
        protected override void OnFrame() => Transform.LocalPosition += Vector3.UnitY * App.Current.Clock.Delta;
    }

    sealed class Spin : Component
    {
        /// <summary>
        /// A turn for each frame, not scaled by the frame's length, just as in Plain.
        /// </summary>
        static readonly Quaternion s_turn = Angles.Around(Vector3.UnitY, 1f);

        protected override void OnFrame() => Transform.LocalRotation = s_turn * Transform.LocalRotation;
    }

    sealed class Pulse : Component
    {
        protected override void OnFrame() => Transform.LocalScale = new(1f + MathF.Sin((float)App.Current.Clock.Now));
    }

    sealed class Plain
    {
        readonly Vector3[] _positions = new Vector3[Count];
        /// <summary>
        /// A default quaternion is all zeros and would stay so under multiplication, so these start
        /// from the identity.
        /// </summary>
        readonly Quaternion[] _rotations = [.. Enumerable.Repeat(Quaternion.Identity, Count)];
        readonly Vector3[] _scales = new Vector3[Count];
        readonly Quaternion _turn = Angles.Around(Vector3.UnitY, 1f);
        /// <summary>
        /// Summed as a double, to keep rounding errors small over thousands of steps, and narrowed
        /// only for the sine.
        /// </summary>
        double _now;

        public void Step()
        {
            _now += Delta;
            for (var i = 0; i < Count; i++)
                _positions[i] += Vector3.UnitY * Delta;
            for (var i = 0; i < Count; i++)
                _rotations[i] = _turn * _rotations[i];
            for (var i = 0; i < Count; i++)
                _scales[i] = new(1f + MathF.Sin((float)_now));
        }
    }
}
