/*
 * Turns each FXEvtEnum value into its name and hands it to the inherited bus as the key, so a
 * sender reaches those who listened under the same value.
 */
using Runtime;

namespace Toolbox;

/// <summary>The bus of those who show effects.</summary>
public sealed class FXEventManager : BaseEvtManager<FXEventManager>
{
    /// <summary>
    /// kSpawn, for example, travels as the text "kSpawn".
    /// </summary>
    public enum FXEvtEnum { kNone, kSpawn, kDestroy }

    FXEventManager() { }

    public static bool AddEvtListener(FXEvtEnum evtId, Action<object?> callback) => AddEventCallback(evtId.ToString(), callback);
    public static bool RemoveEvtListener(FXEvtEnum evtId, Action<object?> callback) => RemoveEvent(evtId.ToString(), callback);

    /// <summary>False when nobody listens.</summary>
    public static bool DispatchEvt(FXEvtEnum evtId, object? args) => TriggerEvent(evtId.ToString(), args);
}
