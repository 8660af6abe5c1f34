using System.ComponentModel;
using System.Reflection;

namespace Toolbox;

/// <summary>Makes objects, and reaches their members by name. Whatever doesn't exist is an error, like what the members throw.</summary>
public static class ReflectionHelp
{
    const BindingFlags Reads = BindingFlags.GetField | BindingFlags.GetProperty;
    const BindingFlags Writes = BindingFlags.SetField | BindingFlags.SetProperty;

    public const BindingFlags flags_common = BindingFlags.Instance | Reads | Writes;
    public const BindingFlags flags_public = flags_common | BindingFlags.Public;
    public const BindingFlags flags_nonpublic = flags_common | BindingFlags.NonPublic;
    public const BindingFlags flags_all = flags_public | flags_nonpublic;
    public const BindingFlags flags_method = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.InvokeMethod;
    public const BindingFlags flags_method_inst = flags_method | BindingFlags.Instance;

    public static ConstructorInfo? GetConstructorInfo(BindingFlags flags, Type type, params Type[] types) => type.GetConstructor(flags, types);

    public static object CreateInstance(Type type, BindingFlags flags) => Construct(type, flags, [], []);

    public static object Construct(Type type) => CreateInstance(type, flags_all);

    /// <param name="types">Of the constructor's parameters.</param>
    public static object Construct(Type type, Type[] types, params object?[] arguments) => Construct(type, flags_all, types, arguments);

    /// <summary>What a field or a property holds; null without an object.</summary>
    public static object? GetAttrMember(object? target, string name, BindingFlags flags) => Reach(target, name, flags & ~Writes, []);

    public static void SetAttrMember(object? target, string name, BindingFlags flags, object? value) => Reach(target, name, flags & ~Reads, [value]);

    /// <summary>Calls a method; null without an object.</summary>
    public static object? MethodMember(object? target, string name, BindingFlags flags, params object?[] arguments) => Reach(target, name, flags, arguments);

    public static object? TypeConvert(Type type, string text) => TypeDescriptor.GetConverter(type).ConvertFromInvariantString(text);

    static object Construct(Type type, BindingFlags flags, Type[] types, object?[] arguments) =>
        (GetConstructorInfo(flags, type, types) ?? throw new MissingMethodException(type.FullName, ".ctor")).Invoke(arguments);

    static object? Reach(object? target, string name, BindingFlags flags, object?[] arguments) =>
        target?.GetType().InvokeMember(name, flags, null, target, arguments);
}
