using Autofac;

namespace Game;

/// <summary>Stands in a scene and binds the services that live as long as it, or as long as the game.</summary>
public abstract class Installer : Component
{
    /// <summary>By which <see cref="ScopeRegistry"/> knows the scope.</summary>
    public abstract string ScopeName { get; }

    /// <summary>Its services outlive the scene.</summary>
    public virtual bool Lasts => false;

    /// <summary>It has bound its services.</summary>
    internal bool IsInstalled { get; set; }

    /// <summary>Services are made when they are first asked for, unless they are bound by <see cref="Bindings.Eager"/>.</summary>
    public abstract void InstallBindings(ContainerBuilder services);

    protected override void OnCreated() => ServiceScopes.Current.Build(Object.Scene!);
}
