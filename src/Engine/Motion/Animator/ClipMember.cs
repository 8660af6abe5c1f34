/*
 * Turns a property found by name into a reader and writer of up to four floats, so that clips can
 * blend all kinds alike. Find looks the property up by reflection once for each type and name, and
 * Make wraps its accessors in the subclass for its kind. After that, Read and Write go through
 * typed delegates and need no reflection.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A property that clips can drive, read and written as plain numbers and without boxing.</summary>
abstract class ClipMember
{
    /// <summary>
    /// Failed lookups are kept as null too. One pair yields one instance, which matters because
    /// DrivenMember.Is compares members by reference.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string), ClipMember?> s_members = new();

    public static ClipMember Active { get; } = new Flag<SceneObject>(static item => item.IsActiveSelf, static (item, value) => item.SetActive(value));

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
        if (FindProperty(type, name) is not { } member || WidthOf(member.PropertyType) == 0)
            return null;
        // The delegates are typed to the declaring class, so an inherited property works for
        // targets of a derived type.
        var (owner, value) = (member.DeclaringType!, member.PropertyType);
        var kind = value == typeof(bool) ? typeof(Flag<>).MakeGenericType(owner)
            : value == typeof(int) ? typeof(Count<>).MakeGenericType(owner)
            : typeof(Numbers<,>).MakeGenericType(owner, value);
        var get = member.GetMethod!.CreateDelegate(typeof(Func<,>).MakeGenericType(owner, value));
        var set = member.SetMethod!.CreateDelegate(typeof(Action<,>).MakeGenericType(owner, value));
        return (ClipMember)Activator.CreateInstance(kind, get, set)!;
    }

    static PropertyInfo? FindProperty(Type type, string name)
    {
        // Goes up class by class because a lookup on the derived type leaves out private
        // properties of its bases. The nearest property with both a getter and a setter wins.
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var owner = type; owner != null; owner = owner.BaseType)
            if (owner.GetProperty(name, Own) is { CanRead: true, CanWrite: true } property)
                return property;
        return null;
    }

    sealed class Flag<TOwner>(Func<TOwner, bool> get, Action<TOwner, bool> set) : ClipMember where TOwner : class
    {
        public override void Read(object target, Span<float> value) => value[0] = get((TOwner)target) ? 1f : 0f;
        /// <summary>
        /// Only a full 1 counts as on: fading from off to on switches at the end of the fade, from
        /// on to off as soon as the value drops below 1.
        /// </summary>
        public override void Write(object target, ReadOnlySpan<float> value) => set((TOwner)target, value[0] >= 1f);
    }

    sealed class Count<TOwner>(Func<TOwner, int> get, Action<TOwner, int> set) : ClipMember where TOwner : class
    {
        public override void Read(object target, Span<float> value) => value[0] = get((TOwner)target);
        /// <summary>
        /// Blended values are rounded, halves to the even number: 2.5 gives 2, 3.5 gives 4.
        /// </summary>
        public override void Write(object target, ReadOnlySpan<float> value) => set((TOwner)target, (int)MathF.Round(value[0]));
    }

    /// <summary>Vectors, colours and floats: nothing but floats in a row.</summary>
    sealed class Numbers<TOwner, T>(Func<TOwner, T> get, Action<TOwner, T> set) : ClipMember where TOwner : class where T : struct
    {
        /// <summary>
        /// Copies the bytes of T, so the span needs at least its width; a Vector3 fills three
        /// floats and leaves a fourth untouched.
        /// </summary>
        public override void Read(object target, Span<float> value) => MemoryMarshal.Write(MemoryMarshal.AsBytes(value), get((TOwner)target));
        public override void Write(object target, ReadOnlySpan<float> value) => set((TOwner)target, MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(value)));
    }
}
