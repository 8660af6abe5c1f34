namespace Game;

/// <summary>Carries small records from the game to whoever makes analytics of them, by the type of the record.</summary>
public sealed class AnalyticsEventBus
{
    // Lists are replaced, never changed: who joins or leaves during a round does so for the next one.
    readonly Dictionary<Type, Delegate[]> _handlers = [];

    /// <summary>Adds a handler; one added twice is called twice.</summary>
    public void Subscribe<T>(Action<T> handler) where T : struct => _handlers[typeof(T)] = [.. HandlersOf<T>(), handler];

    /// <summary>Takes one subscription of the handler back.</summary>
    public void Unsubscribe<T>(Action<T> handler) where T : struct
    {
        var handlers = HandlersOf<T>();
        if (Array.IndexOf(handlers, handler) is >= 0 and var index)
            _handlers[typeof(T)] = [.. handlers[..index], .. handlers[(index + 1)..]];
    }

    /// <summary>Calls the handlers in the order in which they came. One that fails ends the round.</summary>
    public void Publish<T>(T gameEvent) where T : struct
    {
        foreach (var handler in HandlersOf<T>())
            ((Action<T>)handler)(gameEvent);
    }

    Delegate[] HandlersOf<T>() => _handlers.GetValueOrDefault(typeof(T), []);
}
