/*
 * Stores a PassSave under the bare id, without a prefix.
 */
namespace Kit;

public sealed class PassSaveComponent(string id) : Saveable<PassSave>
{
    public override string SaveID => id;
}
