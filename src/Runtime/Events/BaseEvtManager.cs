namespace Runtime;

/// <summary>
/// A bus of events known by name. Each manager derived from it is a bus of its own, and the same name with and
/// without an argument is two events. Listeners run in the order in which they were added, as often as they were
/// added; who joins or leaves during a publish does so for the next one. One that fails leaves the others alone.
/// </summary>
public abstract class BaseEvtManager<TManager> where TManager : BaseEvtManager<TManager>
{
    /// <summary>Answers true: nobody is refused.</summary>
    protected static bool AddEventCallback(string evtId, Action callback)
    {
        var table = App.Current.State<Tables>().Plain;
        table[evtId] = table.GetValueOrDefault(evtId) + callback;
        return true;
    }

    /// <inheritdoc cref="AddEventCallback(string, Action)"/>
    protected static bool AddEventCallback(string evtId, Action<object?> callback)
    {
        var table = App.Current.State<Tables>().WithArgument;
        table[evtId] = table.GetValueOrDefault(evtId) + callback;
        return true;
    }

    /// <summary>Takes the listener's latest registration back; false when nobody listened to this event.</summary>
    protected static bool RemoveEvent(string evtId, Action callback) =>
        Remove(App.Current.State<Tables>().Plain, evtId, callback);

    protected static bool RemoveEvent(string evtId, Action<object?> callback) =>
        Remove(App.Current.State<Tables>().WithArgument, evtId, callback);

    /// <summary>False when nobody listens.</summary>
    protected static bool TriggerEvent(string evtId)
    {
        var tables = App.Current.State<Tables>();
        if (!tables.Plain.TryGetValue(evtId, out var listeners))
            return NobodyHears(evtId, tables.WithArgument.ContainsKey(evtId), "without an argument");
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            App.Current.Journal.Guard(listener);
        return true;
    }

    protected static bool TriggerEvent(string evtId, object? ctx)
    {
        var tables = App.Current.State<Tables>();
        if (!tables.WithArgument.TryGetValue(evtId, out var listeners))
            return NobodyHears(evtId, tables.Plain.ContainsKey(evtId), "with an argument");
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            App.Current.Journal.Guard(listener, ctx);
        return true;
    }

    static bool NobodyHears(string evtId, bool isHeardOtherwise, string form)
    {
        if (isHeardOtherwise)
            Journal.Warn($"'{evtId}' comes {form}, but all its listeners expect it the other way.");
        return false;
    }

    static bool Remove<TListener>(Dictionary<string, TListener> table, string evtId, TListener callback)
        where TListener : Delegate
    {
        if (!table.TryGetValue(evtId, out var listeners))
            return false;
        if (Delegate.Remove(listeners, callback) is TListener left)
            table[evtId] = left;
        else
            table.Remove(evtId);
        return true;
    }

    sealed class Tables
    {
        public Dictionary<string, Action> Plain { get; } = [];
        public Dictionary<string, Action<object?>> WithArgument { get; } = [];
    }
}
