using System.Collections.Concurrent;
using System.Linq.Expressions;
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
            : Expression.Lambda<Func<Component>>(Expression.New(type)).Compile();
        Construct = type.GetMethod("Construct", BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
    }

    public Ticks Ticks { get; }

    public Func<Component> Make { get; }

    /// <summary>The method through which the component asks for services, if it has one.</summary>
    public MethodInfo? Construct { get; }

    public static ComponentShape Of(Type type) => s_shapes.GetOrAdd(type, static type => new(type));

    static bool Has(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(Component);
}
