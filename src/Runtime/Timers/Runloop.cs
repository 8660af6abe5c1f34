using System.Collections.Concurrent;

namespace Runtime;

/// <summary>Hands work to the main thread, from any thread, and keeps the finished carriers for reuse.</summary>
public static class Runloop
{
    const int MaxRecycle = 64;

    /// <summary>Runs the observer in the next frame.</summary>
    public static void Add(RunloopObserver observer)
    {
        var app = App.Current;
        app.MainThread.Post(() =>
        {
            app.Journal.Guard(observer.Operate);
            Recycle(observer);
        });
    }

    /// <summary>A used observer of this kind, or a new one.</summary>
    public static T Create<T>() where T : RunloopObserver, new() =>
        PoolOf(typeof(T)).TryDequeue(out var used) ? (T)used : new T();

    static void Recycle(RunloopObserver observer)
    {
        var pool = PoolOf(observer.GetType());
        if (pool.Count >= MaxRecycle)
            return;
        observer.Reset();
        pool.Enqueue(observer);
    }

    static ConcurrentQueue<RunloopObserver> PoolOf(Type type) =>
        App.Current.State<Pools>().ByType.GetOrAdd(type, static _ => new());

    sealed class Pools
    {
        public ConcurrentDictionary<Type, ConcurrentQueue<RunloopObserver>> ByType { get; } = new();
    }
}
