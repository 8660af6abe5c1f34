namespace Runtime;

/// <summary>
/// Calls back after some seconds of game time, once or repeatedly. A time scale of 0 stops every timer that doesn't ignore
/// it: <see cref="ZynTimeUtility"/>. A callback never runs inside the call that schedules it.
/// </summary>
public static partial class ZynTimer
{
    const float TenYears = 315_360_000f;

    /// <summary>Schedules a callback.</summary>
    /// <param name="iterations">How often it runs; 0 repeats without end.</param>
    /// <param name="interval">The seconds between runs; as long as the delay when left out.</param>
    /// <param name="handle">Takes the place of the timer that this handle held.</param>
    public static Handle In(float delay, Action callback, int iterations = 1, float? interval = null, Handle? handle = null) =>
        App.Current.State<Schedule>().Add(handle ?? new(), callback, null, delay, iterations, interval);

    /// <param name="arguments">What the callback gets.</param>
    /// <inheritdoc cref="In(float, Action, int, float?, Handle?)"/>
    public static Handle In(float delay, Action<object?> callback, object? arguments, int iterations = 1, float? interval = null, Handle? handle = null) =>
        App.Current.State<Schedule>().Add(handle ?? new(), callback, arguments, delay, iterations, interval);

    /// <summary>Starts a stopwatch: <see cref="Handle.Duration"/> tells the time since.</summary>
    public static Handle Start(Handle? handle = null) => In(TenYears, static () => { }, handle: handle);

    public static void CancelAll() => App.Current.State<Schedule>().Cancel(static _ => true);

    /// <summary>Cancels the timers that call a method of this name; "delegate" stands for all without a name.</summary>
    public static void CancelAll(string methodName) => App.Current.State<Schedule>().Cancel(handle => handle.MethodName == methodName);

    /// <summary>Cancels all timers and forgets them at once.</summary>
    public static void DestroyAll() => App.Current.State<Schedule>().Clear();

    /// <summary>How many timers there are, for testers.</summary>
    public static Stats EditorGetStats() => App.Current.State<Schedule>().Count();

    /// <summary>What the active timer at this place calls. The one that began first has place 0.</summary>
    public static string EditorGetMethodInfo(int eventIndex) => App.Current.State<Schedule>().Find(eventIndex)?.MethodInfo ?? "Argument out of range.";

    /// <summary>The number of the active timer at this place; 0 when there is none.</summary>
    public static int EditorGetMethodId(int eventIndex) => App.Current.State<Schedule>().Find(eventIndex)?.Id ?? 0;

    /// <param name="Inactive">Over, and about to be forgotten.</param>
    public readonly record struct Stats(int Created, int Inactive, int Active);

    sealed class Schedule
    {
        readonly Clock _clock = App.Current.Clock;
        List<Entry> _entries = [];
        int _lastId;

        public Schedule() => App.Current.Loop.Add(Phase.Motion, RunDue);

        public Handle Add(Handle handle, Delegate callback, object? arguments, float delay, int iterations, float? interval)
        {
            handle.Begin(++_lastId, _clock, callback, arguments, Math.Max(0, delay), Math.Max(0, iterations), interval);
            _entries.Add(new(handle, _lastId));
            return handle;
        }

        public void Cancel(Predicate<Handle> isMeant)
        {
            foreach (var entry in _entries)
                if (entry.IsCurrent && isMeant(entry.Handle))
                    entry.Handle.Cancel();
        }

        // A callback may ask for it: the frame then ends on the old list.
        public void Clear()
        {
            Cancel(static _ => true);
            _entries = [];
        }

        public Handle? Find(int index) => _entries.Where(static entry => entry.IsCurrent).ElementAtOrDefault(index).Handle;

        public Stats Count()
        {
            var active = _entries.Count(static entry => entry.IsCurrent);
            return new(_entries.Count, _entries.Count - active, active);
        }

        // Timers that callbacks add keep their place behind the counted ones and wait for the next frame.
        void RunDue()
        {
            var entries = _entries;
            var count = entries.Count;
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                var entry = entries[i];
                if (entry.IsCurrent && entry.Handle.IsDue)
                    entry.Handle.Run();
                if (entry.IsCurrent)
                    entries[kept++] = entry;
            }
            entries.RemoveRange(kept, count - kept);
        }
    }

    /// <summary>A handle scheduled anew has a new id; its former entry is then over.</summary>
    readonly record struct Entry(Handle Handle, int Id)
    {
        public bool IsCurrent => Handle.Id == Id;
    }
}
