namespace Toolbox;

/// <summary>An object of code that is known by name only.</summary>
public sealed record HotfixObject(HotfixApp App, string TypeName, object Object)
{
    public object? Invoke(string methodName, params object?[] arguments) => HotfixApp.Invoke(Object, methodName, arguments);

    public object? InvokeStatic(string methodName, params object?[] arguments) => App.InvokeStatic(TypeName, methodName, arguments);
}
