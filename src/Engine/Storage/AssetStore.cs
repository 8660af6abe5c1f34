/*
 * Stored data begins with the type name of the asset, which decides how the rest is laid out. A
 * template is written in two passes, first the nodes of the whole tree and then the fields of its
 * components; any other asset is one record of fields. Reading creates the object, hands it to the
 * caller's action and only then fills in the fields. Both passes go through the tree in the same
 * order, parent before children, and reading relies on it, so a change to one side needs the same
 * change on the other.
 */
namespace Engine.Storage;

/// <summary>Turns assets into bytes and back: settings, pictures and sounds field by field, templates as trees.</summary>
static class AssetStore
{
    // Trees are walked by methods that call themselves.
    const int DeepestTree = 1000;

    public static byte[] Write(Asset asset, Func<Asset, (string Bundle, string Name)> identify)
    {
        var writer = new StoreWriter(identify);
        writer.WriteName(KnownTypes.NameOf(asset.GetType()));
        if (asset is Template template)
            WriteTree(writer, template.Root);
        else
            RecordShape.Of(asset.GetType()).WriteFields(writer, asset);
        return writer.ToArray();
    }

    /// <summary>Reads an asset; null, with one log line, when the data is damaged or of an unknown kind.</summary>
    /// <param name="made">Told of the asset before its fields are read: what they refer to may refer back to it.</param>
    public static Asset? Read(string bundle, string name, byte[] data, Func<string, string, Asset?> find, Action<Asset>? made = null)
    {
        // Damage can show as many kinds of exception, such as a stream that ends early or an index
        // outside an array, so they all become one log line and null. Running out of memory says
        // nothing about the data and passes through.
        try
        {
            var reader = new StoreReader($"{bundle}/{name}", data, find);
            var asset = Read(reader, name, asset =>
            {
                asset.Bundle = bundle;
                made?.Invoke(asset);
            });
            asset?.IsWhole = reader.IsWhole;
            return asset;
        }
        catch (Exception exception) when (exception is not OutOfMemoryException)
        {
            Journal.Error($"{bundle}/{name} is damaged: {exception.Message}");
            return null;
        }
    }

    static Asset? Read(StoreReader reader, string name, Action<Asset> made)
    {
        var typeName = reader.ReadName();
        if (KnownTypes.Find(typeName) is not { } type || !typeof(Asset).IsAssignableFrom(type))
        {
            reader.Warn($"unknown kind of asset '{typeName}'.");
            return null;
        }
        // A template can't be made empty and filled later like the others, since its constructor
        // needs the finished root.
        if (type == typeof(Template))
            return ReadTemplate(reader, name, made);
        var asset = (Asset)Activator.CreateInstance(type, nonPublic: true)!;
        asset.Name = name;
        made(asset);
        RecordShape.Of(type).ReadFields(reader, asset);
        return asset;
    }

    // First all nodes, so that references between them can be read in any order; then the fields.
    static void WriteTree(StoreWriter writer, SceneObject root)
    {
        writer.Enter(root);
        WriteNode(writer, root);
        WriteFields(writer, root);
    }

    static void WriteNode(StoreWriter writer, SceneObject item)
    {
        writer.Data.Write(item.Name);
        writer.Data.Write((byte)item.Layer);
        writer.Data.Write(item.IsActiveSelf);
        writer.Data.Write7BitEncodedInt(item.Components.Count);
        foreach (var component in item.Components)
        {
            writer.WriteName(KnownTypes.NameOf(component.GetType()));
            writer.Data.Write(component.Enabled);
        }
        // The count goes before the children, and each child is followed by its own descendants: A
        // with children B and C, and D under B, is stored as A, B, D, C.
        writer.Data.Write7BitEncodedInt(item.Transform.ChildCount);
        foreach (var child in item.Transform.Children)
            WriteNode(writer, child.Object);
    }

    static void WriteFields(StoreWriter writer, SceneObject item)
    {
        // The size in front lets a reader step over the fields of a component whose type it
        // doesn't know.
        foreach (var component in item.Components)
            writer.WriteSized(() => RecordShape.Of(component.GetType()).WriteFields(writer, component));
        foreach (var child in item.Transform.Children)
            WriteFields(writer, child.Object);
    }

    static Template ReadTemplate(StoreReader reader, string name, Action<Asset> made)
    {
        var index = new TreeIndex();
        var components = new List<Component?>();
        var root = ReadNode(reader, index, components, 0);
        var template = new Template(name, root) { Index = index };
        made(template);
        reader.Enter(index);
        // The list has the components in the order in which their fields were written. An unknown
        // one is null but still has its stored fields, so its end is read and jumped to as well;
        // otherwise the next component would start in the wrong bytes.
        foreach (var component in components)
        {
            var end = reader.ReadEnd();
            if (component != null)
                RecordShape.Of(component.GetType()).ReadFields(reader, component);
            reader.Data.BaseStream.Position = end;
        }
        return template;
    }

    static SceneObject ReadNode(StoreReader reader, TreeIndex index, List<Component?> all, int depth)
    {
        // The root has depth 0. Deeper data is refused with an exception, which becomes a log
        // line, because a stack overflow can't be caught and would end the program.
        if (depth > DeepestTree)
            throw new InvalidDataException("its objects lie too deep in each other.");
        var (name, layer, isActive) = (reader.Data.ReadString(), reader.Data.ReadByte(), reader.Data.ReadBoolean());
        var components = new Component?[reader.ReadCount()];
        for (var i = 0; i < components.Length; i++)
            components[i] = ReadComponent(reader, name);
        // The first component is handed over as the transform, so the loop below skips it. A node
        // stored with no components fails here and makes the whole asset unreadable.
        var item = SceneObject.Dormant(name, components[0] as Transform);
        item.Layer = layer;
        item.SetActiveSelfQuietly(isActive);
        foreach (var component in components.Skip(1))
            if (component != null)
                item.Adopt(component);
        index.Add(item, components);
        // This comes before the children are read, to match the order of the fields; nulls are
        // kept for the same reason.
        all.AddRange(components);
        for (var left = reader.Data.Read7BitEncodedInt(); left > 0; left--)
            ReadNode(reader, index, all, depth + 1).Transform.SetParent(item.Transform, keepWorld: false);
        return item;
    }

    static Component? ReadComponent(StoreReader reader, string owner)
    {
        var typeName = reader.ReadName();
        var isEnabled = reader.Data.ReadBoolean();
        if (KnownTypes.Find(typeName) is not { IsAbstract: false } type || !typeof(Component).IsAssignableFrom(type))
        {
            reader.Warn($"'{owner}' has an unknown component '{typeName}', left out.");
            return null;
        }
        var component = ComponentShape.Of(type).Make();
        component.SetEnabledQuietly(isEnabled);
        return component;
    }
}
