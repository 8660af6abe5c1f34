/*
 * Stores a count and then key and value in turns, each through the shape of its declared type.
 * Read and Copy create the map with its parameterless constructor and add the entries in the order
 * in which the source lists them.
 */
using System.Collections;

namespace Engine.Storage;

/// <summary>Maps, in the order in which their entries were added.</summary>
sealed class MapShape : Shape
{
    readonly Type _type;
    readonly Type[] _arguments;
    Shape? _keys;
    Shape? _values;

    public MapShape(Type type) => (_type, _arguments) = (type, Implemented(type, typeof(IDictionary<,>))!.GetGenericArguments());

    public override bool IsShared => false;

    /// <summary>
    /// Both shapes are looked up at first use, because a record may hold a map of its own type.
    /// </summary>
    Shape Keys => _keys ??= Of(_arguments[0]);
    Shape Values => _values ??= Of(_arguments[1]);

    public override void Write(StoreWriter writer, object? value)
    {
        var map = (IDictionary?)value;
        // 0 stands for null and 1 for an empty map.
        writer.Data.Write7BitEncodedInt(map == null ? 0 : map.Count + 1);
        if (map == null)
            return;
        foreach (DictionaryEntry entry in map)
        {
            Keys.Write(writer, entry.Key);
            Values.Write(writer, entry.Value);
        }
    }

    public override object? Read(StoreReader reader)
    {
        var count = reader.Data.Read7BitEncodedInt() - 1;
        if (count < 0)
            return null;
        var map = (IDictionary)Activator.CreateInstance(_type)!;
        for (var i = 0; i < count; i++)
        {
            var key = Keys.Read(reader);
            var value = Values.Read(reader);
            // A key can come back null, such as a reference whose target isn't found. Its value
            // has been read by then, so the stream stands at the next entry and just this one is
            // dropped.
            if (key != null)
                map[key] = value;
        }
        return map;
    }

    public override object? Copy(object? value)
    {
        if (value is not IDictionary source)
            return null;
        var copy = (IDictionary)Activator.CreateInstance(_type)!;
        // Keys are copied too: one that refers into the copied tree must become its twin.
        foreach (DictionaryEntry entry in source)
            copy[Keys.Copy(entry.Key)!] = Values.Copy(entry.Value);
        return copy;
    }
}
