/*
 * Puts a mark before the value and leaves the rest to the shape of the inner type. A boxed
 * nullable is either null or the bare value, so that shape needs no unwrapping.
 */
namespace Engine.Storage;

/// <summary>A plain value that may be missing.</summary>
sealed class NullableShape(Type inner) : Shape
{
    readonly Shape _inner = Of(inner);

    public override bool IsShared => _inner.IsShared;

    public override void Write(StoreWriter writer, object? value)
    {
        writer.Data.Write(value != null);
        if (value != null)
            _inner.Write(writer, value);
    }

    public override object? Read(StoreReader reader) => reader.Data.ReadBoolean() ? _inner.Read(reader) : null;
    public override object? Copy(object? value) => value == null ? null : _inner.Copy(value);
}
