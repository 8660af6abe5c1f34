using System.Reflection;
using Runtime;

namespace Toolbox;

/// <summary>
/// Calls a method that is known by its name: one of the object's own class, or of a component on it, public and without
/// arguments. <typeparamref name="TCall"/> says what it gives back.
/// </summary>
public abstract class NamedCall<TCall> : StepOperation where TCall : Delegate
{
    const string NoMethod = "<None>";

    public SceneObject? Target;

    /// <summary>The component whose method it is; the object itself without one.</summary>
    public Component? Component;

    /// <summary>What the log calls such a method, and one that can't be used.</summary>
    private protected abstract (string Kind, string Refused) Words { get; }

    /// <summary>"Class.Method" for a method that can be called, else "&lt;None&gt;".</summary>
    public string GetMethodOption(SceneObject? item, Component? component, string name) =>
        item.IsMissing() ? NoMethod : GetMethodOption(component.Exists() && component.Object == Target ? component.GetType() : item.GetType(), name);

    /// <inheritdoc cref="GetMethodOption(SceneObject, Component, string)"/>
    public string GetMethodOption(Type type, string name) => GetMethodOption(type, Array.Find(Find(type, name), CanCall));

    /// <inheritdoc cref="GetMethodOption(SceneObject, Component, string)"/>
    public string GetMethodOption(Type type, MethodInfo? method) =>
        method != null && CanCall(method) ? $"{type.Name}.{ShownName(method)}" : NoMethod;

    /// <summary>Finds the methods of a type among which one can be chosen.</summary>
    public BindingFlags GetBindingFlags() => BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private protected virtual bool CanCall(MethodInfo method) =>
        method.GetParameters().Length == 0 && !method.ContainsGenericParameters && method.ReturnType == typeof(TCall).GetMethod("Invoke")!.ReturnType;

    private protected virtual string ShownName(MethodInfo method) => method.Name;

    /// <summary>Null, with a line in the log, when there is no such method.</summary>
    private protected TCall? Resolve(string name)
    {
        if (Target.IsMissing())
            return Refuse("Target is null!!!");
        if (Component.Exists() && Component.Object != Target)
            return Refuse("Component is from other GameObject!!!");
        if (name is "" or NoMethod)
            return Refuse($"{Words.Kind} is null!!!");
        var receiver = (EngineObject?)Component.OrNull() ?? Target;
        var methods = Find(receiver.GetType(), name);
        if (methods.Length == 0)
            return Refuse($"Can't find {Words.Kind.ToLowerInvariant()} {name}!!!");
        return Array.Find(methods, CanCall) is { } method
            ? method.CreateDelegate<TCall>(receiver)
            : Refuse($"Can't not call {Words.Refused} {name}!!!");
    }

    MethodInfo[] Find(Type type, string name) => Array.FindAll(type.GetMethods(GetBindingFlags()), method => method.Name == name);

    TCall? Refuse(string reason)
    {
        Log.Error($"{GetType().Name}: {reason}");
        return null;
    }
}
