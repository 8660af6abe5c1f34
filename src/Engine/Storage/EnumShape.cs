/*
 * Stores every enumeration as a 64-bit number, so members can be renamed freely, but renumbering
 * them changes what stored data means.
 */
namespace Engine.Storage;

/// <summary>Enumerations, stored as their number.</summary>
sealed class EnumShape(Type type) : Shape
{
    public override void Write(StoreWriter writer, object? value) =>
        writer.Data.Write(Convert.ToInt64(value, null));

    public override object Read(StoreReader reader) => Enum.ToObject(type, reader.Data.ReadInt64());
}
