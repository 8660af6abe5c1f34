/*
 * Turns a set into an array and lets the array's shape store or copy it, as a block where the
 * items allow. Make builds a new set from the result, and null stays null all the way.
 */
namespace Engine.Storage;

/// <summary>Sets, stored as the list of their items.</summary>
sealed class SetShape<T>(Type type) : Shape
{
    readonly Shape _items = Of(typeof(T[]));

    public override bool IsShared => false;

    public override void Write(StoreWriter writer, object? value) => _items.Write(writer, ItemsOf(value));
    public override object? Read(StoreReader reader) => Make(_items.Read(reader));
    public override object? Copy(object? value) => Make(_items.Copy(ItemsOf(value)));

    static T[]? ItemsOf(object? value) => ((ISet<T>?)value)?.ToArray();

    object? Make(object? items)
    {
        if (items == null)
            return null;
        var set = (ISet<T>)Activator.CreateInstance(type)!;
        set.UnionWith((T[])items);
        return set;
    }
}
