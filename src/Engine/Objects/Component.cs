using System.Collections;

namespace Engine;

/// <summary>
/// A piece of behaviour on a scene object. Its hooks come in this order: created, enabled, first frame,
/// then every fixed step, frame and late frame, and at last disabled and destroyed.
/// </summary>
public abstract class Component : EngineObject
{
    bool _isEnabled = true;
    bool _isCreated;
    bool _isEnding;
    List<Routine>? _routines;
    CancellationTokenSource? _life;

    protected Component() => Shape = ComponentShape.Of(GetType());

    public SceneObject Object { get; private set; } = null!;
    public Transform Transform => Object.Transform;

    public override string Name
    {
        get => Object?.Name ?? "";
        set => Object.Name = value;
    }

    /// <summary>The component's own switch; it runs while its object is active as well.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            if (value && Object.IsActive)
                Enable();
            else if (!value)
                Disable();
        }
    }

    /// <summary>Enabled, on an active object, and already told so.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Ends when the component is destroyed; waits take it along.</summary>
    public CancellationToken Life
    {
        get
        {
            _life ??= new();
            if (IsDestroyed && !_life.IsCancellationRequested)
                _life.Cancel();
            return _life.Token;
        }
    }

    internal ComponentShape Shape { get; }
    internal bool HasStarted { get; private set; }
    internal Ticks ListedTicks { get; set; }

    bool CanRun => !IsRunning && _isEnabled && !_isEnding && Object.IsActive;

    protected virtual void OnCreated() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnFirstFrame() { }
    protected virtual void OnFixedStep() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }
    protected virtual void OnPaused(bool paused) { }
    protected virtual void OnFocusChanged(bool focus) { }
    protected virtual void OnQuitting() { }

    /// <summary>Its object was switched off, whether or not the component itself was running.</summary>
    private protected virtual void OnHidden() { }

    public Routine StartRoutine(IEnumerator steps)
    {
        var routine = new Routine(steps);
        // While it is being created it isn't running yet, but about to.
        if (!IsRunning && (!_isEnabled || !Object.IsActive || _isEnding))
        {
            routine.Stop();
            Journal.Warn($"{this}: a routine can't start while its owner is disabled.");
            return routine;
        }
        _routines ??= [];
        _routines.RemoveAll(static old => old.IsDone);
        _routines.Add(routine);
        routine.Advance();
        return routine;
    }

    public void StopRoutines()
    {
        if (_routines is not { } routines)
            return;
        // Their own last words may start others.
        _routines = null;
        Routine.StopAll(routines);
    }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Removes the component at the end of the frame.</summary>
    public void Destroy() => App.Current.Loop.Doom(this);

    internal void Attach(SceneObject owner) => Object = owner;

    internal void SetEnabledQuietly(bool enabled) => _isEnabled = enabled;

    internal void Create()
    {
        if (_isCreated || IsDestroyed)
            return;
        _isCreated = true;
        try
        {
            foreach (var construct in Shape.Constructs)
                App.Current.Injector?.Inject(this, construct);
            OnCreated();
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    internal void Enable()
    {
        if (!CanRun)
            return;
        Create();
        if (!CanRun)
            return;
        IsRunning = true;
        App.Current.Loop.Join(this);
        Guard(static component => component.OnEnabled());
    }

    internal void Disable()
    {
        var wasRunning = IsRunning;
        IsRunning = false;
        StopRoutines();
        if (wasRunning)
            Guard(static component => component.OnDisabled());
    }

    public override void DestroyNow()
    {
        if (IsDestroyed || _isEnding)
            return;
        _isEnding = true;
        Disable();
        if (_isCreated)
            Guard(static component => component.OnDestroyed());
        IsDestroyed = true;
        Guard(static component => component._life?.Cancel());
        Object.Forget(this);
    }

    internal void CallHidden() => Guard(static component => component.OnHidden());

    internal void CallFirstFrame()
    {
        if (HasStarted || !IsRunning)
            return;
        HasStarted = true;
        Guard(static component => component.OnFirstFrame());
    }

    internal void CallFixedStep() => Guard(static component => component.OnFixedStep());
    internal void CallFrame() => Guard(static component => component.OnFrame());
    internal void CallLateFrame() => Guard(static component => component.OnLateFrame());
    internal void CallPaused(bool paused) => Guard(component => component.OnPaused(paused));
    internal void CallFocusChanged(bool focus) => Guard(component => component.OnFocusChanged(focus));
    internal void CallQuitting() => Guard(static component => component.OnQuitting());

    // One component's failure is its own: the others of the frame go on.
    void Guard(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception exception)
        {
            Report(exception);
        }
    }

    void Report(Exception exception) => Journal.Error(exception, $"{this}: {exception.Message}", this);
}
