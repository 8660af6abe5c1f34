/*
 * Opens only the form without an argument to callers, and passes each call on to the base, whose
 * tables for this type hold the listeners.
 */
namespace Runtime;

/// <summary>A bus for signals without an argument.</summary>
public sealed class MainCtxEvtManager : BaseEvtManager<MainCtxEvtManager>
{
    MainCtxEvtManager() { }

    public static bool AddEvtListener(string evtId, Action callback) => AddEventCallback(evtId, callback);
    public static bool RemoveEvtListener(string evtId, Action callback) => RemoveEvent(evtId, callback);
    public static bool PubEvt(string evtId) => TriggerEvent(evtId);
}
