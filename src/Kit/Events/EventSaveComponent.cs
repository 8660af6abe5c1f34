/*
 * Gives each event's save its own key, built from its id.
 */
namespace Kit;

public sealed class EventSaveComponent(string id) : Saveable<BaseEventSave>
{
    public override string SaveID => "qvoBaseEvent." + id;
}
