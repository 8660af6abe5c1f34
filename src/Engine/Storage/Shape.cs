using System.Collections;
using System.Collections.Concurrent;
using System.ComponentModel;

namespace Engine.Storage;

/// <summary>
/// How values of one type are stored, loaded and copied. One mechanism serves templates, assets and copies of
/// live objects; each shape is read once from the type's declaration.
/// </summary>
abstract class Shape
{
    static readonly ConcurrentDictionary<Type, Shape> s_shapes = new();

    /// <summary>Immutable values are shared between copies.</summary>
    public virtual bool IsShared => true;

    public static Shape Of(Type type)
    {
        if (s_shapes.TryGetValue(type, out var known))
            return known;
        // Made outside the map's own lock: a record that contains itself asks for its shape again while it is made.
        return s_shapes.GetOrAdd(type, Make(type));
    }

    public abstract void Write(StoreWriter writer, object? value);
    public abstract object? Read(StoreReader reader);
    public virtual object? Copy(object? value) => value;

    static Shape Make(Type type)
    {
        if (BasicShape.Find(type) is { } basic)
            return basic;
        if (type.IsEnum)
            return new EnumShape(type);
        if (typeof(EngineObject).IsAssignableFrom(type))
            return new ReferenceShape();
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return new NullableShape(inner);
        if (type.IsArray)
            return BlockShape.Fits(type.GetElementType()!) ? new BlockShape(type.GetElementType()!) : new ListShape(type);
        if (typeof(IDictionary).IsAssignableFrom(type))
            return new MapShape(type);
        if (typeof(IList).IsAssignableFrom(type))
            return new ListShape(type);
        if (Implemented(type, typeof(ISet<>)) is { } set)
            return (Shape)Activator.CreateInstance(typeof(SetShape<>).MakeGenericType(set.GetGenericArguments()), type)!;
        if (type.IsSealed || type.IsValueType)
            return RecordShape.Of(type);
        return new AnyShape();
    }

    /// <summary>The form of a generic interface that a type has, also one that derives from a list, a map or a set.</summary>
    protected static Type? Implemented(Type type, Type generic) =>
        Array.Find(type.GetInterfaces(), own => own.IsGenericType && own.GetGenericTypeDefinition() == generic);

    protected static bool IsImmutable(Type type) =>
        type.IsDefined(typeof(ImmutableObjectAttribute), inherit: false);
}
