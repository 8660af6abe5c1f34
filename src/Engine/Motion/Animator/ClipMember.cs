using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A field or property that clips can drive, read and written as plain numbers and without boxing.</summary>
abstract class ClipMember
{
    static readonly ConcurrentDictionary<(Type, string), ClipMember?> s_members = new();

    public static ClipMember Active { get; } = new Flag(
        static item => ((SceneObject)item).IsActiveSelf, static (item, value) => ((SceneObject)item).SetActive(value));

    public abstract void Read(object target, Span<float> value);
    public abstract void Write(object target, ReadOnlySpan<float> value);

    /// <summary>Null when the type has no such member of a kind that can move.</summary>
    public static ClipMember? Find(Type type, string name) => s_members.GetOrAdd((type, name), static key => Make(key.Item1, key.Item2));

    /// <summary>How many numbers a value takes; none for a type that can't move.</summary>
    public static int WidthOf(Type type) =>
        type == typeof(float) || type == typeof(bool) || type == typeof(int) ? 1
        : type == typeof(Vector2) ? 2
        : type == typeof(Vector3) ? 3
        : type == typeof(Vector4) || type == typeof(Color) ? 4
        : 0;

    static ClipMember? Make(Type type, string name)
    {
        if (FindMember(type, name) is not { } member)
            return null;
        var valueType = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        if (WidthOf(valueType) == 0)
            return null;
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(valueType);
        var place = Expression.MakeMemberAccess(Expression.Convert(target, type), member);
        var get = Expression.Lambda(place, target).Compile();
        var set = Expression.Lambda(typeof(Action<,>).MakeGenericType(typeof(object), valueType), Expression.Assign(place, value), target, value).Compile();
        return get switch
        {
            Func<object, bool> flag => new Flag(flag, (Action<object, bool>)set),
            Func<object, int> count => new Count(count, (Action<object, int>)set),
            _ => (ClipMember)Activator.CreateInstance(typeof(Numbers<>).MakeGenericType(valueType), get, set)!,
        };
    }

    static MemberInfo? FindMember(Type type, string name)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var owner = type; owner != null; owner = owner.BaseType)
        {
            if (owner.GetField(name, Own) is { } field)
                return field;
            if (owner.GetProperty(name, Own) is { CanRead: true, CanWrite: true } property)
                return property;
        }
        return null;
    }

    sealed class Flag(Func<object, bool> get, Action<object, bool> set) : ClipMember
    {
        public override void Read(object target, Span<float> value) => value[0] = get(target) ? 1f : 0f;
        public override void Write(object target, ReadOnlySpan<float> value) => set(target, value[0] >= 1f);
    }

    sealed class Count(Func<object, int> get, Action<object, int> set) : ClipMember
    {
        public override void Read(object target, Span<float> value) => value[0] = get(target);
        public override void Write(object target, ReadOnlySpan<float> value) => set(target, (int)MathF.Round(value[0]));
    }

    /// <summary>Vectors, colours and floats: nothing but floats in a row.</summary>
    sealed class Numbers<T>(Func<object, T> get, Action<object, T> set) : ClipMember where T : struct
    {
        public override void Read(object target, Span<float> value) => MemoryMarshal.Write(MemoryMarshal.AsBytes(value), get(target));
        public override void Write(object target, ReadOnlySpan<float> value) => set(target, MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(value)));
    }
}
