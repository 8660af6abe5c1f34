/*
 * Opens the protected calls of the base to everyone, for events with and without an argument. The
 * type of the callback decides which table a listener enters.
 */
namespace Runtime;

/// <summary>The bus of the player's data: what changed, with its new value.</summary>
public sealed class GameCtxEvtManager : BaseEvtManager<GameCtxEvtManager>
{
    GameCtxEvtManager() { }

    public static bool AddEvtListener(string evtId, Action callback) => AddEventCallback(evtId, callback);
    public static bool RemoveEvtListener(string evtId, Action callback) => RemoveEvent(evtId, callback);
    /// <summary>
    /// Reaches only the listeners that take no argument. PubEvt with a null argument is no
    /// substitute, as it still looks in the other table.
    /// </summary>
    public static bool DispatchEvt(string evtId) => TriggerEvent(evtId);

    public static bool AddEvtListener(string evtId, Action<object?> callback) => AddEventCallback(evtId, callback);
    public static bool RemoveEvtListener(string evtId, Action<object?> callback) => RemoveEvent(evtId, callback);
    public static bool PubEvt(string evtId, object? ctx) => TriggerEvent(evtId, ctx);
}
