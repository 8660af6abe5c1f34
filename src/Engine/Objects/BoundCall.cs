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
        if (Target.Exists() && !TryInvoke(Target, Method, Argument))
            Journal.Warn($"{Target} has no method '{Method}' to call.");
    }

    /// <summary>Calls the method of this name, whoever may use it, with the argument if it takes one; false when there is none.</summary>
    internal static bool TryInvoke(object target, string name, object? argument)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = target.GetType(); type != null; type = type.BaseType)
            foreach (var member in type.GetMember(name, MemberTypes.Method, Own))
            {
                var method = (MethodInfo)member;
                var parameters = method.GetParameters();
                if (parameters.Length > 1)
                    continue;
                var arguments = parameters.Length == 0 ? null : new[] { argument };
                App.Current.Journal.Guard(() => method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, arguments, null));
                return true;
            }
        return false;
    }
}
