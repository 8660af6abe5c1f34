/*
 * Stores a count and then each item through the shape of the declared element type. Read and Copy
 * build a new list with Make and fill it with Put, which hide the difference between arrays of
 * fixed length and lists that grow. Items are copied through their own shape, so references can
 * turn to their twins.
 */
using System.Collections;

namespace Engine.Storage;

/// <summary>Lists and arrays of anything.</summary>
sealed class ListShape : Shape
{
    readonly Type _type;
    readonly Type _element;
    Shape? _items;

    public ListShape(Type type)
    {
        _type = type;
        // A class derived from a list of int has no element type of its own; its IList interface
        // gives int.
        _element = type.IsArray ? type.GetElementType()! : Implemented(type, typeof(IList<>))!.GetGenericArguments()[0];
    }

    public override bool IsShared => false;

    // Found at first use: a record may hold a list of itself.
    Shape Items => _items ??= Of(_element);

    public override void Write(StoreWriter writer, object? value)
    {
        var list = (IList?)value;
        // 0 stands for null, so an empty list is stored as 1 and stays distinct from a missing
        // one.
        writer.Data.Write7BitEncodedInt(list == null ? 0 : list.Count + 1);
        for (var i = 0; i < (list?.Count ?? 0); i++)
            Items.Write(writer, list![i]);
    }

    public override object? Read(StoreReader reader)
    {
        var count = reader.Data.Read7BitEncodedInt() - 1;
        if (count < 0)
            return null;
        // Rests on an item taking at least one byte; a damaged count then fails before Make
        // allocates for it.
        if (count > reader.Data.BaseStream.Length - reader.Data.BaseStream.Position)
            throw new EndOfStreamException("A list is longer than its file.");
        var list = Make(count);
        for (var i = 0; i < count; i++)
            Put(list, i, Items.Read(reader));
        return list;
    }

    public override object? Copy(object? value)
    {
        if (value is not IList source)
            return null;
        var copy = Make(source.Count);
        for (var i = 0; i < source.Count; i++)
            Put(copy, i, Items.Copy(source[i]));
        return copy;
    }

    IList Make(int count) =>
        _type.IsArray ? Array.CreateInstance(_element, count) : (IList)Activator.CreateInstance(_type)!;

    void Put(IList list, int index, object? item)
    {
        if (_type.IsArray)
            list[index] = item;
        else
            list.Add(item);
    }
}
