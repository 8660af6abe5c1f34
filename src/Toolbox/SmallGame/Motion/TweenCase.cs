namespace Toolbox;

/// <summary>
/// A change that takes time. It ends by itself with the object that it belongs to.
/// <code>
/// lid.DOCustomMove(open, 0.3f).SetEasing(KvrEase.Type.BackOut).OnComplete(ShowCoins);
/// </code>
/// The engine's motions give it its steps; each kind says what it does with them.
/// </summary>
public abstract class TweenCase
{
    Motion? _steps;
    Action? _completed;
    KvrEase.IEasingFunction _easing = KvrEase.GetFunction(KvrEase.Type.Linear);

    public TweenType TweenType { get; private set; }
    public float Duration { get; private set; }
    public float Delay { get; private set; }

    /// <summary>How much of the delay has passed.</summary>
    public float CurrentDelay { get; private set; }

    /// <summary>The share of its time that has passed.</summary>
    public float State { get; private set; }

    /// <summary>Started, and not over yet.</summary>
    public bool IsActive => _steps is { IsRunning: true };

    public bool IsPaused { get; private set; }

    /// <summary>Goes on while game time stands still.</summary>
    public bool IsUnscaled { get; private set; }

    /// <summary>Got to its end, and wasn't killed on the way.</summary>
    public bool IsCompleted { get; private set; }

    /// <summary>Ends the case with it.</summary>
    public EngineObject? ParentObject { get; protected init; }

    /// <summary>Its place among the running ones of its type; -1 while it doesn't run.</summary>
    internal int ActiveId { get; set; } = -1;

    public TweenCase StartTween()
    {
        if (IsActive)
            return this;
        // Steps have no end of their own: they finish only when somebody finishes all motions of the target.
        _steps = Motion.Every(Step).On(ClockOf(TweenType)).Unscaled(IsUnscaled).Then(ShowEnd).Finally(() => Tween.Running.Remove(this));
        if (ParentObject != null)
            _steps.Bind(ParentObject);
        Tween.Running.Add(this);
        return this;
    }

    /// <summary>Ends it where it is; nobody is told.</summary>
    public void Kill() => _steps?.Stop();

    /// <summary>Makes the next step the last one.</summary>
    public void Complete() => (IsPaused, IsCompleted, State) = (false, true, 1f);

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    public TweenCase SetEasing(KvrEase.Type ease) => SetCustomEasing(KvrEase.GetFunction(ease));
    public TweenCase SetCurveEasing(Curve curve) => SetCustomEasing(new AnimationCurveEasingFunction(curve));
    public TweenCase EnableCustomEasing(Curve curve) => SetCurveEasing(curve);

    public TweenCase SetCustomEasing(KvrEase.IEasingFunction easing)
    {
        _easing = easing;
        return this;
    }

    public float Interpolate(float share) => _easing.Interpolate(share);

    /// <summary>Waits anew, for this long.</summary>
    public TweenCase SetDelay(float delay)
    {
        (Delay, CurrentDelay) = (delay, 0f);
        return this;
    }

    public TweenCase SetTime(float duration)
    {
        Duration = duration;
        return this;
    }

    public TweenCase SetUnscaledMode(bool isUnscaled)
    {
        IsUnscaled = isUnscaled;
        _steps?.Unscaled(isUnscaled);
        return this;
    }

    public TweenCase SetType(TweenType type)
    {
        var wasActive = IsActive;
        Kill();
        TweenType = type;
        return wasActive ? StartTween() : this;
    }

    /// <summary>Called at its end, never when it was killed; several may wait for it.</summary>
    public TweenCase OnComplete(Action? callback)
    {
        _completed += callback;
        return this;
    }

    /// <summary>Goes on by this many seconds, without showing it.</summary>
    public void NextState(float deltaTime)
    {
        State = Duration > 0f ? Math.Clamp(State + deltaTime / Duration, 0f, 1f) : 1f;
        IsCompleted |= State >= 1f;
    }

    /// <summary>Whether there is still something to change.</summary>
    protected virtual bool Validate() => true;

    /// <summary>Shows the present state.</summary>
    protected abstract void Invoke(float deltaTime);

    /// <summary>Shows the end.</summary>
    protected abstract void DefaultComplete();

    static MotionClock ClockOf(TweenType type) => type switch
    {
        TweenType.FixedUpdate => MotionClock.Fixed,
        TweenType.LateUpdate => MotionClock.Late,
        _ => MotionClock.Frame,
    };

    void Step(float seconds)
    {
        if (!Validate())
            Kill();
        // Without time nothing happens, not even what was to be completed.
        else if (!IsPaused && seconds > 0f)
            GoOn(seconds);
    }

    void GoOn(float seconds)
    {
        if (!IsCompleted)
        {
            if (CurrentDelay < Delay)
            {
                CurrentDelay += seconds;
                return;
            }
            NextState(seconds);
            Invoke(seconds);
        }
        if (!IsCompleted || !IsActive)
            return;
        ShowEnd();
        Kill();
    }

    void ShowEnd()
    {
        (IsCompleted, State) = (true, 1f);
        DefaultComplete();
        _completed?.Invoke();
    }
}
