using System.Reflection;
using Autofac;
using Runtime;

namespace Game;

/// <summary>
/// Builds a scope for each scene that brings installers. Above them all stands the scope of the installers that last
/// for the whole run. A component gets the services that it asks for from the scope of its scene.
/// </summary>
public sealed class ServiceScopes : IInjector, IDisposable
{
    readonly Dictionary<Scene, ILifetimeScope> _ofScenes = [];
    readonly SceneSet _scenes = App.Current.Scenes;
    ILifetimeScope? _root;
    ILifetimeScope? _parent;

    public ServiceScopes()
    {
        App.Current.Injector = this;
        _scenes.Unloaded += End;
    }

    public static ServiceScopes Current => App.Current.State<ServiceScopes>();

    /// <summary>The scope above those of the scenes that come from now on; the lasting one unless a scene takes its place.</summary>
    public ILifetimeScope? Parent { get => _parent ?? _root; set => _parent = value; }

    /// <summary>Makes the scope of a scene unless it has one; all installers of the scene take part.</summary>
    internal void Build(Scene scene)
    {
        if (_ofScenes.ContainsKey(scene))
            return;
        var installers = InstallersOf(scene);
        if (_root == null && installers.FindAll(installer => installer.Lasts) is { Count: > 0 } lasting)
            _root = Build(lasting, above: null);
        if (installers.FindAll(installer => !installer.Lasts) is { Count: > 0 } passing)
            _ofScenes[scene] = Build(passing, Parent);
    }

    public void Inject(Component component, MethodInfo construct)
    {
        if (component.Object.Scene is not { } scene)
            return;
        Build(scene);
        if ((_ofScenes.GetValueOrDefault(scene) ?? Parent) is { } scope && ServicesFor(construct, scope) is { } services)
            construct.Invoke(component, BindingFlags.DoNotWrapExceptions, null, services, null);
    }

    public void Dispose()
    {
        foreach (var scope in _ofScenes.Values)
            scope.Dispose();
        _root?.Dispose();
    }

    static List<Installer> InstallersOf(Scene scene)
    {
        var installers = new List<Installer>();
        foreach (var root in scene.Roots)
            root.GetAllInChildren(installers, includeInactive: false);
        return installers;
    }

    static ILifetimeScope Build(List<Installer> installers, ILifetimeScope? above)
    {
        if (above != null)
            return above.BeginLifetimeScope(Fill);
        var builder = new ContainerBuilder();
        Fill(builder);
        return builder.Build();

        void Fill(ContainerBuilder builder)
        {
            // Known by name before the first service is made: it may look for others.
            foreach (var installer in installers)
                builder.RegisterBuildCallback(scope => ScopeRegistry.Instance.RegisterScope(installer.ScopeName, scope));
            foreach (var installer in installers)
                installer.InstallBindings(builder);
        }
    }

    static object?[]? ServicesFor(MethodInfo construct, ILifetimeScope scope)
    {
        var wanted = construct.GetParameters();
        var services = new object?[wanted.Length];
        for (var i = 0; i < wanted.Length; i++)
        {
            if (scope.TryResolve(wanted[i].ParameterType, out services[i]) || wanted[i].HasDefaultValue)
                continue;
            Log.Error($"{construct.DeclaringType!.Name} asks for {wanted[i].ParameterType.Name}, which its scene doesn't have.");
            return null;
        }
        return services;
    }

    void End(Scene scene)
    {
        if (!_ofScenes.Remove(scene, out var scope))
            return;
        if (_parent == scope)
            _parent = null;
        ScopeRegistry.Instance.Unregister(scope);
        scope.Dispose();
    }
}
