using System.Reflection;

namespace Engine;

/// <summary>A call that a template binds to one of its components: a button to the method it presses, say.</summary>
public sealed class BoundCall
{
    public EngineObject? Target;
    public string Method = "";

    /// <summary>Handed to the method when it takes a parameter: a number, a text, a switch or an object.</summary>
    public object? Argument;

    public void Invoke()
    {
        if (Target.Exists())
            Invoke(Target, Method, Argument);
    }

    internal static void Invoke(object target, string name, object? argument)
    {
        const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        for (var type = target.GetType(); type != null; type = type.BaseType)
        {
            if (type.GetMethod(name, Any | BindingFlags.DeclaredOnly) is not { } method)
                continue;
            var arguments = method.GetParameters().Length == 0 ? null : new[] { argument };
            App.Current.Journal.Guard(() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null));
            return;
        }
    }
}
