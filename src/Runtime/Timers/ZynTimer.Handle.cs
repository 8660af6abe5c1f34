namespace Runtime;

public static partial class ZynTimer
{
    /// <summary>One timer, and after it the next one scheduled through it. Everything reads 0 while none runs.</summary>
    public sealed class Handle
    {
        Clock _clock = null!;
        bool _ignoresTimeScale;
        Delegate? _callback;
        object? _arguments;
        double _started;
        double _due;
        double? _pausedAt;
        double _pausedBefore;
        bool _cancelOnLoad;

        /// <summary>The number of the running timer; 0 when there is none.</summary>
        public int Id { get; private set; }

        public bool Active => Id != 0;

        public float Delay { get; private set; }
        public float Interval { get; private set; }
        public int IterationsTotal { get; private set; }
        public int IterationsLeft { get; private set; }

        /// <summary>A paused timer keeps its remaining time.</summary>
        public bool Paused
        {
            get => Active && _pausedAt != null;
            set
            {
                if (!Active || value == Paused)
                    return;
                (_due, _pausedBefore) = (DueTime, PausedTime);
                _pausedAt = value ? Now : null;
            }
        }

        /// <summary>Kept for those who clear up when the scene changes; by itself a timer goes on.</summary>
        public bool CancelOnLoad
        {
            get => !Active || _cancelOnLoad;
            set
            {
                if (Active)
                    _cancelOnLoad = value;
                else
                    Journal.Warn("Warning: Tried to set CancelOnLoad on inactive timer handle.");
            }
        }

        /// <summary>The method that it calls: "delegate" for one without a name.</summary>
        public string MethodName => _callback == null ? "" : _callback.Method.Name is ['<', ..] ? "delegate" : _callback.Method.Name;

        /// <summary>The same with what it gets: "Show(3, gold)".</summary>
        public string MethodInfo => Active ? $"{MethodName}({(_arguments is Array several ? string.Join(", ", several.Cast<object?>()) : _arguments)})" : "";

        /// <summary>The moments are seconds of game time.</summary>
        public double TimeOfInitiation => Active ? _started : 0;
        public double TimeOfFirstIteration => Active ? _started + Delay : 0;
        public double TimeOfNextIteration => Active ? DueTime : 0;
        public double TimeOfLastIteration => Active ? Now + DurationLeft : 0;

        public float TimeUntilNextIteration => Active ? (float)(DueTime - Now) : 0f;

        /// <summary>The seconds until the last run.</summary>
        public float DurationLeft => Active ? TimeUntilNextIteration + Interval * (IterationsLeft - 1) : 0f;

        /// <summary>The seconds from the start to the last run.</summary>
        public float DurationTotal => Active ? Delay + Interval * Math.Max(0, IterationsTotal - 1) : 0f;

        /// <summary>The seconds since the start, without pauses.</summary>
        public float Duration => Active ? (float)(Now - _started - PausedTime) : 0f;

        internal bool IsDue => _pausedAt == null && Now + 1e-6 >= _due;

        double Now => _ignoresTimeScale ? _clock.UnscaledNow : _clock.Now;
        double DueTime => _due + PausedNow;
        double PausedTime => _pausedBefore + PausedNow;
        double PausedNow => _pausedAt is { } since ? Now - since : 0;

        public void Cancel()
        {
            (Id, _callback, _arguments) = (0, null, null);
            (Delay, Interval, IterationsTotal, IterationsLeft) = (0f, 0f, 0, 0);
        }

        /// <summary>Makes it run at the next chance instead of at its time.</summary>
        public void Execute()
        {
            if (Active)
                _due = Math.Min(_due, Now);
        }

        internal void Begin(int id, Clock clock, Delegate callback, object? arguments, float delay, int iterations, float? interval)
        {
            (Id, _clock, _ignoresTimeScale) = (id, clock, ZynTimeUtility.ignoreTimeScale);
            (_callback, _arguments) = (callback, arguments);
            (Delay, Interval) = (delay, Math.Max(0f, interval ?? delay));
            IterationsTotal = IterationsLeft = iterations;
            (_started, _due) = (Now, Now + delay);
            (_pausedAt, _pausedBefore, _cancelOnLoad) = (null, 0, true);
        }

        internal void Run()
        {
            var id = Id;
            if (_callback is Action<object?> callback)
                App.Current.Journal.Guard(callback, _arguments);
            else
                App.Current.Journal.Guard((Action)_callback!);
            if (Id != id)
                return;
            if (IterationsLeft > 0 && --IterationsLeft == 0)
                Cancel();
            else
                _due = Now + Interval;
        }
    }
}
