using System.Diagnostics.CodeAnalysis;
using Autofac;
using Runtime;

namespace Game;

/// <summary>
/// The scopes of services by name, for code that no container makes: windows, static helpers. Such code goes on
/// without a service that it doesn't find.
/// </summary>
public sealed class ScopeRegistry : Singleton<ScopeRegistry>
{
    readonly Dictionary<string, ILifetimeScope> _scopes = [];

    ScopeRegistry() { }

    public void RegisterScope(string scopeName, ILifetimeScope scope) => _scopes[scopeName] = scope;

    public bool TryGetScope(string scopeName, [NotNullWhen(true)] out ILifetimeScope? scope) =>
        _scopes.TryGetValue(scopeName, out scope);

    public bool HasScope(string scopeName) => _scopes.ContainsKey(scopeName);

    public void UnregisterScope(string scopeName) => _scopes.Remove(scopeName);

    /// <summary>Forgets a scope that ends, under all the names that it still has.</summary>
    internal void Unregister(ILifetimeScope scope)
    {
        foreach (var (name, registered) in _scopes)
            if (registered == scope)
                _scopes.Remove(name);
    }

    /// <summary>Asks the scope, and those above it. An absent scope is no fault; a service that it can't give is logged.</summary>
    public bool TryResolveInScope<T>(string scopeName, [NotNullWhen(true)] out T? instance) where T : class
    {
        instance = null;
        if (!TryGetScope(scopeName, out var scope))
            return false;
        try
        {
            instance = scope.Resolve<T>();
            return true;
        }
        catch (Exception exception)
        {
            Log.Error($"ScopeRegistry TryResolveInScope failed: {exception}");
            return false;
        }
    }
}
