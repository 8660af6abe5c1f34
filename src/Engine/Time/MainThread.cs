using System.Collections.Concurrent;

namespace Engine;

/// <summary>The way back from workers: what is handed over runs on the main thread, at the start of the next frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = new();
    readonly App _app;
    readonly object _workers = new();
    int _working;

    internal MainThread(App app) => _app = app;

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

    /// <summary>Runs slow work beside the frames. Whoever awaits it goes on at the start of a later frame.</summary>
    public Task<T> Work<T>(Func<Task<T>> work)
    {
        var done = new TaskCompletionSource<T>();
        lock (_workers)
            _working++;
        Task.Run(async () =>
        {
            try
            {
                done.SetResult(await _app.Lend(work).ConfigureAwait(false));
            }
            catch (Exception exception)
            {
                done.SetException(exception);
            }
            lock (_workers)
            {
                _working--;
                Monitor.PulseAll(_workers);
            }
        });
        return done.Task;
    }

    public Task<T> Work<T>(Func<T> work) => Work(() => Task.FromResult(work()));

    public override void Post(SendOrPostCallback d, object? state) => _queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (_app.IsMainThread)
            d(state);
        else
            throw new NotSupportedException("Waiting for the main thread would stop both; use Post.");
    }

    public override SynchronizationContext CreateCopy() => this;

    // Only what was there when the frame began: work that hands itself over again waits for the next frame.
    internal void RunHandedOver()
    {
        if (_app.Options.TimeProvider is ManualTime)
            AwaitWorkers();
        for (var left = _queue.Count; left > 0 && _queue.TryDequeue(out var item); left--)
        {
            try
            {
                item.Callback(item.State);
            }
            catch (Exception exception)
            {
                _app.Journal.Write(JournalLevel.Error, exception.Message, exception);
            }
        }
    }

    // Time that is stepped by hand would run away from them: seconds of it pass in a moment.
    void AwaitWorkers()
    {
        lock (_workers)
            while (_working > 0 && Monitor.Wait(_workers, TimeSpan.FromSeconds(30)))
            {
            }
    }
}
