namespace Engine.Storage;

/// <summary>A value whose declared type leaves open what it is; its own type is stored with it.</summary>
sealed class AnyShape : Shape
{
    public override bool IsShared => false;

    public override void Write(StoreWriter writer, object? value)
    {
        var type = value is EngineObject ? typeof(EngineObject) : value?.GetType();
        writer.WriteName(type == null ? "" : NameOf(type));
        if (type != null)
            For(type).Write(writer, value);
    }

    public override object? Read(StoreReader reader)
    {
        var name = reader.ReadName();
        if (name.Length == 0)
            return null;
        var type = Find(name) ?? throw new InvalidDataException($"Unknown type '{name}'.");
        return For(type).Read(reader);
    }

    public override object? Copy(object? value) => value switch
    {
        null => null,
        EngineObject item => ReferenceShape.Follow(item),
        _ => For(value.GetType()).Copy(value),
    };

    static Shape For(Type type) => type.IsSealed || type.IsValueType || type == typeof(EngineObject) ? Of(type) : RecordShape.Of(type);

    // Basic types go by their short names; all others must belong to the program.
    static string NameOf(Type type) => BasicShape.Find(type) != null ? type.Name : KnownTypes.NameOf(type);

    static Type? Find(string name) => name.Contains(',', StringComparison.Ordinal)
        ? KnownTypes.Find(name)
        : BasicShape.Named(name);
}
