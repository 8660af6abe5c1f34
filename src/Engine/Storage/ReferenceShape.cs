namespace Engine.Storage;

/// <summary>References to objects, components and assets. A copy's references into its own tree point into the copy.</summary>
sealed class ReferenceShape : Shape
{
    public override bool IsShared => false;

    public static EngineObject? Follow(EngineObject? item) => item?.Twin ?? item;

    public override void Write(StoreWriter writer, object? value) => writer.WriteReference((EngineObject?)value);
    public override object? Read(StoreReader reader) => reader.ReadReference();
    public override object? Copy(object? value) => Follow((EngineObject?)value);
}
