using Runtime;

namespace Toolbox;

/// <summary>Passes what a part of the interface hears of touches to callbacks, and on to what lies above it.</summary>
public sealed class EventListener : DynamicEventHelper
{
    /// <summary>The one on the object, added if there is none.</summary>
    public static new EventListener Get(SceneObject item) => item.GetOrAdd<EventListener>();

    /// <summary>Hands an event on to the nearest part above that hears of this kind: a button in a list lets the list scroll.</summary>
    public static void PassEvent<T>(Pointer data, Action<T, Pointer> kind, Transform from) where T : class =>
        TouchDispatcher.PassOn(from, data, kind);
}
