using Runtime;

namespace Toolbox;

/// <summary>The bus of a tool in which figures and their attacks are put together.</summary>
public sealed class RoleEditEventManager : BaseEvtManager<RoleEditEventManager>
{
    public enum RoleEditEvtEnum { kNone, kSpawnFX, kDestroyFX, kStartTrans, kEndTrans, kShakeScreen, kStopFrame, kAtkTime }

    RoleEditEventManager() { }

    public static bool AddEvtListener(RoleEditEvtEnum evtId, Action<object?> callback) => AddEventCallback(evtId.ToString(), callback);
    public static bool RemoveEvtListener(RoleEditEvtEnum evtId, Action<object?> callback) => RemoveEvent(evtId.ToString(), callback);

    /// <summary>False when nobody listens.</summary>
    public static bool DispatchEvt(RoleEditEvtEnum evtId, object? args) => TriggerEvent(evtId.ToString(), args);
}
