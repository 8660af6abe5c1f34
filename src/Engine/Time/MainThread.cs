using System.Collections.Concurrent;

namespace Engine;

/// <summary>The way back from workers: what is handed over runs on the main thread, at the start of the next frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = new();
    readonly App _app;

    internal MainThread(App app) => _app = app;

    public void Post(Action action) => Post(static state => ((Action)state!)(), action);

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
}
