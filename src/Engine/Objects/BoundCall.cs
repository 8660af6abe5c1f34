using System.Reflection;

namespace Engine;

/// <summary>A call that a template binds to one of its components: a button to the method it presses, say.</summary>
public sealed class BoundCall
{
    public EngineObject? Target;
    public string Method = "";

    /// <summary>Handed to the method in place of what the event tells: a number, a text, a switch or an object.</summary>
    public object? Argument;

    public void Invoke(params object?[] values)
    {
        if (Target.Exists() && !TryInvoke(Target, Method, Argument == null && values.Length > 0 ? values : [Argument]))
            Journal.Warn($"{Target} has no method '{Method}' to call.");
    }

    /// <summary>
    /// Calls the method of this name, whoever may use it, with as many of the values as it takes; false when there is
    /// none that can do with them.
    /// </summary>
    internal static bool TryInvoke(object target, string name, params object?[] values)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = target.GetType(); type != null; type = type.BaseType)
            foreach (var member in type.GetMember(name, MemberTypes.Method, Own))
            {
                var method = (MethodInfo)member;
                if (ArgumentsFor(method, values) is not { } arguments)
                    continue;
                App.Current.Journal.Guard(() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null));
                return true;
            }
        return false;
    }

    static object?[]? ArgumentsFor(MethodInfo method, object?[] values)
    {
        var parameters = method.GetParameters();
        var arguments = new object?[parameters.Length];
        for (var i = 0; i < parameters.Length; i++)
        {
            var value = i < values.Length ? values[i] : null;
            if (i >= values.Length && !parameters[i].HasDefaultValue)
                return null;
            arguments[i] = value == null && parameters[i].HasDefaultValue ? parameters[i].DefaultValue : value;
        }
        return arguments;
    }
}
