/*
 * Collects the data in one stream and the names in a table, and ToArray puts the table in front,
 * since it is complete only at the end. Shapes write values through Data, WriteName and
 * WriteReference. Enter must come before references into a tree are written; until then no object
 * has a place, and none is stored as an inner one.
 */
namespace Engine.Storage;

/// <summary>Writes one asset: a table of names, then the data that refers to it.</summary>
sealed class StoreWriter
{
    readonly MemoryStream _stream = new();
    /// <summary>
    /// A name's number is its place in the order of adding. ToArray writes the keys in that order,
    /// which holds because none is removed.
    /// </summary>
    readonly Dictionary<string, int> _names = [];
    readonly Func<Asset, (string Bundle, string Name)> _identify;
    Dictionary<EngineObject, (int Object, int Component)> _places = [];

    /// <param name="identify">Tells under which bundle and name another asset is stored.</param>
    public StoreWriter(Func<Asset, (string Bundle, string Name)> identify)
    {
        _identify = identify;
        Data = new(_stream);
    }

    public BinaryWriter Data { get; }

    public byte[] ToArray()
    {
        Data.Flush();
        using var whole = new MemoryStream();
        using var writer = new BinaryWriter(whole);
        writer.Write7BitEncodedInt(_names.Count);
        foreach (var name in _names.Keys)
            writer.Write(name);
        writer.Write(_stream.GetBuffer().AsSpan(0, (int)_stream.Length));
        return whole.ToArray();
    }

    public void WriteName(string name)
    {
        if (!_names.TryGetValue(name, out var index))
            _names.Add(name, index = _names.Count);
        Data.Write7BitEncodedInt(index);
    }

    /// <summary>Writes the length in front, so that a reader can pass over what it doesn't know.</summary>
    public void WriteSized(Action write)
    {
        var start = _stream.Position;
        // Holds the place of the length until it is known. With start 10 and a value of five
        // bytes, end is 19 and 19 - 10 - 4 = 5 is written back at 10. Sized values can be nested,
        // as each call keeps its own start.
        Data.Write(0);
        write();
        var end = _stream.Position;
        _stream.Position = start;
        Data.Write((int)(end - start - sizeof(int)));
        _stream.Position = end;
    }

    /// <summary>Numbers the objects of a tree, depth first; references into it are stored by these numbers.</summary>
    public void Enter(SceneObject root) => _places = TreeIndex.Of(root).Places();

    public void WriteReference(EngineObject? item)
    {
        if (item.IsMissing())
        {
            Data.Write((byte)ReferenceKind.None);
        }
        else if (_places.TryGetValue(item, out var place))
        {
            Data.Write((byte)ReferenceKind.Inner);
            WritePlace(place);
        }
        else if (item is Asset asset)
        {
            Data.Write((byte)ReferenceKind.Asset);
            WriteIdentity(asset);
        }
        else
        {
            WriteIntoTemplate(item);
        }
    }

    /// <summary>
    /// Climbs to the top of the item's tree and stores that root's template with the item's place
    /// under the root. The numbers are counted from the live tree, and the reader looks them up in
    /// the template's index.
    /// </summary>
    void WriteIntoTemplate(EngineObject item)
    {
        var root = (item as Component)?.Object ?? (SceneObject)item;
        while (root.Transform.Parent != null)
            root = root.Transform.Parent.Object;
        if (root.Template == null)
            throw new InvalidOperationException($"{item} is referred to, but belongs neither to this template nor to another.");
        Data.Write((byte)ReferenceKind.InTemplate);
        WriteIdentity(root.Template);
        WritePlace(TreeIndex.Of(root).Places()[item]);
    }

    void WriteIdentity(Asset asset)
    {
        var (bundle, name) = _identify(asset);
        WriteName(bundle);
        WriteName(name);
    }

    void WritePlace((int Object, int Component) place)
    {
        Data.Write7BitEncodedInt(place.Object);
        // -1 means the object itself and is stored as 0, in one byte instead of five; the first
        // component is stored as 1.
        Data.Write7BitEncodedInt(place.Component + 1);
    }
}

/// <summary>
/// The numbers are part of the stored data, so the order of these must hold.
/// </summary>
enum ReferenceKind : byte { None, Inner, Asset, InTemplate }
