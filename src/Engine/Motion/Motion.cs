using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A change that takes time: of a place, a colour, a number. It runs from the frame in which it is made, reads its
/// first value when it begins to move, and ends quietly when its target is destroyed.
/// <code>
/// lid.RotateLocalTo(open, 0.3f).Eased(Ease.OutBack).Delay(0.1f).Then(ShowCoins);
/// await panel.ScaleTo(1f, 0.2f);
/// </code>
/// </summary>
public abstract class Motion : IPending
{
    enum Stage { Before, Inside, After }

    // Sums of seconds miss each other by less than this.
    const double Tiny = 1e-6;

    readonly int _bornIn = App.Current.Clock.Frame;
    Stage _stage;
    bool _hasBegun;
    double _time;
    float _delay;
    int _loops = 1;
    LoopKind _loopKind;
    Ease _ease;
    Func<float, float>? _ownEase;
    Action? _begun;
    Action? _stepped;
    Action? _finished;
    Action? _over;
    TaskCompletionSource? _ended;

    private protected Motion(EngineObject? target, float seconds)
    {
        (Target, Seconds) = (target, Math.Max(0f, seconds));
        App.Current.State<MotionLoop>().Add(this);
    }

    /// <summary>What it changes, or the object it is bound to.</summary>
    public EngineObject? Target { get; private set; }

    /// <summary>The length of one pass, without the delay.</summary>
    public double Seconds { get; private protected set; }

    /// <summary>Neither finished nor stopped yet.</summary>
    public bool IsRunning { get; private set; } = true;

    /// <summary>Got to its end, and wasn't stopped on the way.</summary>
    public bool HasFinished => _stage == Stage.After;

    public bool IsPaused { get; private set; }

    internal MotionClock Clock { get; private set; }
    internal bool IsUnscaled { get; private set; }

    /// <summary>The sequence that moves it, if it is a part of one.</summary>
    internal MotionSequence? Owner { get; private set; }

    internal double FullSeconds => _delay + AllPasses;

    /// <summary>At its end, or stopped: nothing is left to do in this pass of its sequence.</summary>
    internal bool IsPast => _stage == Stage.After || !IsRunning;
    bool IPending.IsDone => IsPast;

    double AllPasses => _loops < 0 ? double.PositiveInfinity : Seconds * _loops;

    /// <summary>Changes a free value. Bind it to the object it belongs to, so that it ends with that.</summary>
    public static Motion Value(float from, float to, float seconds, Action<float> set) => Free(from, Course.To(to), seconds, set);
    public static Motion Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> set) => Free(from, Course.To(to), seconds, set);
    public static Motion Value(Vector3 from, Vector3 to, float seconds, Action<Vector3> set) => Free(from, Course.To(to), seconds, set);
    public static Motion Value(Quaternion from, Quaternion to, float seconds, Action<Quaternion> set) => Free(from, Course.To(to), seconds, set);
    public static Motion Value(Color from, Color to, float seconds, Action<Color> set) => Free(from, Course.To(to), seconds, set);

    /// <summary>
    /// Changes a property of an object. <paramref name="course"/> gives the value from the one it began with and the
    /// share of the way; <see cref="Course"/> has the usual ones.
    /// </summary>
    public static Motion Of<TTarget, TValue>(TTarget target, Func<TTarget, TValue> read, Action<TTarget, TValue> write, Func<TValue, float, TValue> course, float seconds)
        where TTarget : EngineObject => new PropertyMotion<TTarget, TValue>(target, target, read, write, course, seconds);

    /// <summary>Calls once after this time.</summary>
    public static Motion After(float seconds, Action action) => new IdleMotion(seconds).Then(action);

    /// <summary>Calls with every step of its clock, with the seconds since the last one, until it is stopped.</summary>
    public static Motion Every(Action<float> step) => new EndlessMotion(step);

    /// <summary>Several motions in one, after each other or side by side.</summary>
    public static MotionSequence Sequence() => new();

    public Motion Delay(float seconds)
    {
        _delay = Math.Max(0f, seconds);
        return this;
    }

    public Motion Eased(Ease ease)
    {
        (_ease, _ownEase) = (ease, null);
        return this;
    }

    /// <summary>Follows a curve from its start to its last key, which decides where the motion ends.</summary>
    public Motion Eased(Curve curve) => Eased(time => curve.At(time * curve.Length));

    public Motion Eased(Func<float, float> ease)
    {
        _ownEase = ease;
        return this;
    }

    /// <summary>Repeats; a negative count is for ever.</summary>
    public Motion Loop(int count = -1, LoopKind kind = LoopKind.Restart)
    {
        (_loops, _loopKind) = (count == 0 ? 1 : count, kind);
        return this;
    }

    /// <summary>Goes on while game time stands still.</summary>
    public Motion Unscaled(bool isUnscaled = true)
    {
        IsUnscaled = isUnscaled;
        return this;
    }

    /// <summary>Chosen where the motion is made, not later.</summary>
    public Motion On(MotionClock clock)
    {
        Clock = clock;
        return this;
    }

    /// <summary>Ends with this object, and can be stopped through it.</summary>
    public Motion Bind(EngineObject owner)
    {
        Target = owner;
        return this;
    }

    /// <summary>Called when it begins to move, after the delay.</summary>
    public Motion First(Action action)
    {
        _begun += action;
        return this;
    }

    /// <summary>Called after every step.</summary>
    public Motion Each(Action action)
    {
        _stepped += action;
        return this;
    }

    /// <summary>Called once when it has reached its end; never when it was stopped.</summary>
    public Motion Then(Action action)
    {
        _finished += action;
        return this;
    }

    /// <summary>Called once when it is over: at its end, stopped, or with its target destroyed. <see cref="HasFinished"/> tells which.</summary>
    public Motion Finally(Action action)
    {
        _over += action;
        return this;
    }

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// <summary>Ends it where it is.</summary>
    public void Stop() => End(isCancelled: false);

    /// <summary>Jumps to the end; an endless one to the end of its pass.</summary>
    public void Finish()
    {
        if (!IsRunning || Owner != null)
            return;
        if (_loops < 0)
            _loops = 1 + (Seconds > 0 ? (int)(Math.Max(0, _time - _delay) / Seconds) : 0);
        _time = FullSeconds;
        Seek(_time);
    }

    /// <summary>Goes on when the motion has ended, stopped or not; cancelled when its target was destroyed.</summary>
    public TaskAwaiter GetAwaiter()
    {
        if (_ended == null)
        {
            _ended = new();
            if (IsPast)
                Report(isCancelled: Target is { IsDestroyed: true });
        }
        return _ended.Task.GetAwaiter();
    }

    internal void Enter(MotionSequence owner)
    {
        if (Owner != null || _hasBegun || !IsRunning)
            throw new InvalidOperationException("Only a fresh motion can become part of a sequence.");
        if (double.IsInfinity(FullSeconds))
            throw new InvalidOperationException("An endless motion can't be part of a sequence; repeat the sequence.");
        Owner = owner;
    }

    /// <summary>Takes one step; false when it needs no more.</summary>
    internal bool Advance(Clock clock)
    {
        if (!IsRunning || Owner != null)
            return false;
        if (IsPaused && !IsLost())
            return true;
        // What was made in this very frame starts at the frame's time, not before it.
        if (_hasBegun || _time > 0 || clock.Frame != _bornIn)
            _time += Delta(clock);
        Seek(_time);
        return IsRunning;
    }

    /// <summary>Shows the state at a time since the start; time may run backwards inside a sequence.</summary>
    internal void Seek(double time)
    {
        if (!IsRunning)
            return;
        if (IsLost())
        {
            End(isCancelled: true);
            return;
        }
        var local = time - _delay;
        if (local < 0)
        {
            if (_stage != Stage.Before)
                Rewind();
            _stage = Stage.Before;
            return;
        }
        var isAtEnd = local > AllPasses - Tiny;
        if (_stage == Stage.After && isAtEnd)
            return;
        BeginOnce();
        if (!IsRunning)
            return;
        _stage = Stage.Inside;
        PlaceAt(local, isAtEnd);
        Call(_stepped);
        if (isAtEnd && IsRunning)
            Arrive();
    }

    /// <summary>Whether it changes this object; a scene object stands for all its components.</summary>
    internal bool Concerns(EngineObject target) => Target == target || Target is Component component && component.Object == target;

    internal virtual void StopFor(EngineObject target)
    {
        if (Concerns(target))
            Stop();
    }

    internal virtual void FinishFor(EngineObject target)
    {
        if (Concerns(target))
            Finish();
    }

    /// <summary>Makes it ready to begin once more, from wherever its target is then.</summary>
    internal virtual void Renew() => (_hasBegun, _stage) = (false, Stage.Before);

    /// <summary>Reads what the motion starts from.</summary>
    private protected virtual void Begin() { }

    /// <summary>Shows a share of the way: 0 at the start, 1 at the end, beyond them while an ease swings over.</summary>
    private protected virtual void Show(float share) { }

    private protected virtual void Place(int pass, float share) =>
        Show(Shape(pass, share) + (_loopKind == LoopKind.Incremental ? pass : 0));

    /// <summary>Puts back what it changed, when a sequence starts over.</summary>
    private protected virtual void Rewind() => Place(0, 0f);

    /// <summary>Whether there is nothing left that it could change.</summary>
    private protected virtual bool IsLost() => Target is { IsDestroyed: true };

    private protected virtual void OnEnded() { }

    private protected LoopKind Kind => _loopKind;

    /// <summary>Seconds of its own clock, without those in which it was paused.</summary>
    private protected double Elapsed => _time;

    private protected float Shape(int pass, float share)
    {
        if (_loopKind == LoopKind.Yoyo && (pass & 1) == 1)
            share = 1f - share;
        return _ownEase?.Invoke(share) ?? _ease.At(share);
    }

    static PropertyMotion<Action<T>, T> Free<T>(T from, Func<T, float, T> course, float seconds, Action<T> set) =>
        new(null, set, _ => from, static (set, value) => set(value), course, seconds);

    static void Call(Action? action)
    {
        if (action != null)
            App.Current.Journal.Guard(action);
    }

    float Delta(Clock clock) => (Clock, IsUnscaled) switch
    {
        // The steps follow game time: while it is slow, more real time lies between them.
        (MotionClock.Fixed, true) when clock.Scale > 0f => clock.FixedDelta / clock.Scale,
        (MotionClock.Fixed, _) => clock.FixedDelta,
        (_, true) => clock.UnscaledDelta,
        _ => clock.Delta,
    };

    void BeginOnce()
    {
        if (_hasBegun)
            return;
        _hasBegun = true;
        Begin();
        Call(_begun);
    }

    void PlaceAt(double local, bool isAtEnd)
    {
        if (isAtEnd)
        {
            Place(_loops - 1, 1f);
            return;
        }
        var passes = Seconds > 0 ? local / Seconds : 0;
        Place((int)passes, (float)(passes - (int)passes));
    }

    void Arrive()
    {
        _stage = Stage.After;
        // A part of a sequence may have to play again.
        if (Owner == null)
            IsRunning = false;
        Call(_finished);
        Report(isCancelled: false);
        if (Owner == null)
            Conclude();
    }

    void End(bool isCancelled)
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Report(isCancelled);
        Conclude();
    }

    void Conclude()
    {
        OnEnded();
        Call(_over);
    }

    void Report(bool isCancelled)
    {
        if (isCancelled)
            _ended?.TrySetCanceled();
        else
            _ended?.TrySetResult();
    }
}
