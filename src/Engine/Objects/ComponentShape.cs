using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>What the engine needs to know of a component class; read once from its declaration.</summary>
sealed class ComponentShape
{
    static readonly ConcurrentDictionary<Type, ComponentShape> s_shapes = new();

    ComponentShape(Type type)
    {
        Ticks = (Has(type, "OnFixedStep") ? Ticks.Fixed : 0)
            | (Has(type, "OnFrame") ? Ticks.Frame : 0)
            | (Has(type, "OnLateFrame") ? Ticks.Late : 0);
        Make = type.IsAbstract
            ? () => throw new InvalidOperationException($"{type.Name} is abstract.")
            : () => (Component)Activator.CreateInstance(type, nonPublic: true)!;
        Constructs = [.. ConstructsOf(type)];
    }

    public Ticks Ticks { get; }

    public Func<Component> Make { get; }

    /// <summary>The methods through which the component asks for services: its bases' first, then its own.</summary>
    public MethodInfo[] Constructs { get; }

    public static ComponentShape Of(Type type) => s_shapes.GetOrAdd(type, static type => new(type));

    // One that overrides its base's is called through that.
    static IEnumerable<MethodInfo> ConstructsOf(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var inherited = type.BaseType is { } parent ? ConstructsOf(parent) : [];
        return inherited.Concat(type.GetMember("Construct", MemberTypes.Method, Own).Cast<MethodInfo>()
            .Where(method => method.GetBaseDefinition() == method));
    }

    static bool Has(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
