using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

namespace Engine;

/// <summary>
/// One running program: its clock, its scenes and everything that code reaches statically.
/// It is current on the thread that made it, and on the workers started from there, so several can run side by side.
/// </summary>
public sealed class App : IDisposable
{
    [ThreadStatic] static App? s_onThread;
    static readonly AsyncLocal<App?> s_flowing = new();
    static readonly TimeSpan s_pause = TimeSpan.FromMilliseconds(4);

    readonly ConcurrentDictionary<Type, object> _states = new();
    readonly List<IDisposable> _disposables = [];
    readonly SynchronizationContext? _previousContext;
    volatile int _threadId = Environment.CurrentManagedThreadId;

    public App(AppOptions? options = null)
    {
        Options = options ?? new();
        (s_onThread, s_flowing.Value) = (this, this);
        _previousContext = SynchronizationContext.Current;
        Journal = new(Options.TimeProvider);
        Journal.Written += Options.Log;
        MainThread = new(this);
        SynchronizationContext.SetSynchronizationContext(MainThread);
        Random = new(Options.Seed ?? Environment.TickCount);
        Clock = new(Options.TimeProvider);
        Loop = new(this);
        Waits = new(this);
        Scenes = new(this);
        Content = new(this);
        RunStartHooks();
    }

    public static App Current => s_onThread ?? s_flowing.Value
        ?? throw new InvalidOperationException("No application runs on this thread.");

    public static bool IsRunning => (s_onThread ?? s_flowing.Value) is { IsDisposed: false };

    public AppOptions Options { get; }
    public Journal Journal { get; }
    public Clock Clock { get; }
    public FrameLoop Loop { get; }
    public SceneSet Scenes { get; }
    public ContentSystem Content { get; }
    public MainThread MainThread { get; }
    public Random Random { get; set; }
    public bool IsPaused { get; private set; }
    public bool HasFocus { get; private set; } = true;
    public bool IsQuitting { get; private set; }
    public bool IsDisposed { get; private set; }
    public bool IsMainThread => Environment.CurrentManagedThreadId == _threadId;

    internal Waits Waits { get; }

    /// <summary>Hands services to a component through its method Construct, before its first hook.</summary>
    public IInjector? Injector { get; set; }

    /// <summary>
    /// The one <typeparamref name="T"/> of this application, made at its first use and disposed with it.
    /// Workers may ask too.
    /// </summary>
    public T State<T>() where T : class, new()
    {
        if (_states.TryGetValue(typeof(T), out var state))
            return (T)state;
        lock (_disposables)
        {
            if (_states.TryGetValue(typeof(T), out state))
                return (T)state;
            var made = new T();
            SetState(made);
            return made;
        }
    }

    /// <summary>The one <typeparamref name="T"/> of this application: the <typeparamref name="TUsual"/>, unless another was put in its place.</summary>
    public T State<T, TUsual>() where T : class where TUsual : class, T, new() =>
        _states.TryGetValue(typeof(T), out var state) ? (T)state : State<TUsual>();

    /// <summary>Puts a ready object, a test's stand-in say, in the place of the one that would be made.</summary>
    public void SetState<T>(T state) where T : class
    {
        lock (_disposables)
        {
            _states[typeof(T)] = state;
            if (state is IDisposable disposable)
                _disposables.Add(disposable);
        }
    }

    /// <summary>Runs one frame that took this many seconds.</summary>
    public void Step(float seconds = 1f / 60f) => Loop.Run(seconds);

    /// <summary>Runs frames until this many seconds have passed.</summary>
    public void Run(float seconds, float frame = 1f / 60f)
    {
        for (var left = seconds; left > 1e-5f; left -= frame)
            Step(Math.Min(frame, left));
    }

    /// <summary>Runs frames until the condition holds; false when the time ran out first.</summary>
    public bool RunUntil(Func<bool> condition, float timeout = 30f, float frame = 1f / 60f)
    {
        for (var left = timeout; !condition(); left -= frame)
        {
            if (left <= 0f || IsQuitting)
                return false;
            Step(frame);
        }
        return true;
    }

    /// <summary>
    /// Runs frames on a thread of their own while this one does something that takes long and doesn't touch the application,
    /// such as opening the window.
    /// </summary>
    public void StepDuring(Action work)
    {
        using var isOver = new ManualResetEventSlim();
        var frames = new Thread(() =>
        {
            Enter();
            for (var last = Stopwatch.GetTimestamp(); !isOver.Wait(s_pause);)
            {
                var now = Stopwatch.GetTimestamp();
                Step((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
                last = now;
            }
        });
        frames.Start();
        try
        {
            work();
        }
        finally
        {
            isOver.Set();
            frames.Join();
            Enter();
        }
    }

    /// <summary>Runs work on a borrowed thread, which may still remember another application.</summary>
    internal T Lend<T>(Func<T> work)
    {
        var previous = s_onThread;
        s_onThread = this;
        try
        {
            return work();
        }
        finally
        {
            s_onThread = previous;
        }
    }

    public void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Scenes.Tell(paused ? static component => component.CallPaused(true) : static component => component.CallPaused(false));
    }

    public void SetFocus(bool focus)
    {
        if (HasFocus == focus)
            return;
        HasFocus = focus;
        Scenes.Tell(focus ? static component => component.CallFocusChanged(true) : static component => component.CallFocusChanged(false));
    }

    /// <summary>Asks the program to end after this frame; components hear of it first.</summary>
    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Scenes.Tell(component => component.CallQuitting());
    }

    public void Dispose()
    {
        if (IsDisposed)
            return;
        Quit();
        Scenes.Clear();
        for (var i = _disposables.Count - 1; i >= 0; i--)
            Journal.Guard(_disposables[i].Dispose);
        Journal.Guard(Content.Dispose);
        IsDisposed = true;
        SynchronizationContext.SetSynchronizationContext(_previousContext);
        if (s_onThread == this)
            s_onThread = null;
        if (s_flowing.Value == this)
            s_flowing.Value = null;
    }

    void Enter()
    {
        s_onThread = this;
        _threadId = Environment.CurrentManagedThreadId;
        SynchronizationContext.SetSynchronizationContext(MainThread);
    }

    void RunStartHooks()
    {
        foreach (var method in KnownTypes.StartHooks)
            Journal.Guard(() => method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null));
    }
}
