/*
 * Opens the protected calls of the base to everyone, with one set of methods for each form of
 * event. Its listeners lie in tables of its own, because the base keeps them per manager type.
 */
namespace Runtime;

/// <summary>The bus of the whole application. The plain names carry an argument.</summary>
public sealed class CrossCtxEvtManager : BaseEvtManager<CrossCtxEvtManager>
{
    CrossCtxEvtManager() { }

    public static bool AddNoArgEvtListener(string evtId, Action callback) => AddEventCallback(evtId, callback);
    public static bool RemoveNoArgEvtListener(string evtId, Action callback) => RemoveEvent(evtId, callback);
    public static bool PubNoArgEvt(string evtId) => TriggerEvent(evtId);

    /// <summary>
    /// Pair these with PubEvt only: listeners added by the NoArg methods lie in another table and
    /// don't hear it, even under the same name.
    /// </summary>
    public static bool AddEvtListener(string evtId, Action<object?> callback) => AddEventCallback(evtId, callback);
    public static bool RemoveEvtListener(string evtId, Action<object?> callback) => RemoveEvent(evtId, callback);
    public static bool PubEvt(string evtId, object? ctx) => TriggerEvent(evtId, ctx);
}
