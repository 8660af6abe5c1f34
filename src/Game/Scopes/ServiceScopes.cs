using System.Reflection;
using Autofac;
using Runtime;

namespace Game;

/// <summary>
/// Builds a scope for the installers of each scene. Those that last for the whole run get one above it, which the scenes
/// that come later have, too. A component gets the services that it asks for from the scope of its scene.
/// </summary>
public sealed class ServiceScopes : IInjector, IDisposable
{
    // Whoever brings installers later gets a scope on top of those that stand.
    readonly Dictionary<Scene, List<ILifetimeScope>> _ofScenes = [];
    readonly List<ILifetimeScope> _lasting = [];
    readonly HashSet<string> _lastingNames = [];
    readonly SceneSet _scenes = App.Current.Scenes;

    public ServiceScopes()
    {
        App.Current.Injector = this;
        _scenes.Unloaded += End;
    }

    public static ServiceScopes Current => App.Current.State<ServiceScopes>();

    /// <summary>The scope above those of the scenes that come from now on; the last lasting one unless a scene takes its place.</summary>
    public ILifetimeScope? Parent { get; set; }

    /// <summary>Makes the scopes of a scene; all installers that it has by now take part, each once.</summary>
    internal void Build(Scene scene)
    {
        if (!_ofScenes.TryGetValue(scene, out var scopes))
            _ofScenes[scene] = scopes = [];
        var installers = InstallersOf(scene).FindAll(static installer => !installer.IsInstalled);
        installers.ForEach(static installer => installer.IsInstalled = true);
        // A scene that comes again finds the lasting ones still there.
        if (installers.FindAll(installer => installer.Lasts && _lastingNames.Add(installer.ScopeName)) is { Count: > 0 } lasting)
            _lasting.Add(Parent = Build(lasting, Parent));
        if (installers.FindAll(static installer => !installer.Lasts) is { Count: > 0 } passing)
            scopes.Add(Build(passing, scopes.LastOrDefault() ?? Parent));
    }

    public void Inject(Component component, MethodInfo construct)
    {
        if (component.Object.Scene is not { } scene)
            return;
        if (!_ofScenes.ContainsKey(scene))
            Build(scene);
        if ((_ofScenes[scene].LastOrDefault() ?? Parent) is { } scope && ServicesFor(construct, scope) is { } services)
            construct.Invoke(component, BindingFlags.DoNotWrapExceptions, null, services, null);
    }

    public void Dispose()
    {
        foreach (var scopes in _ofScenes.Values)
            End(scopes);
        End(_lasting);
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
        if (!_ofScenes.Remove(scene, out var scopes))
            return;
        if (Parent != null && scopes.Contains(Parent))
            Parent = _lasting.LastOrDefault();
        scopes.ForEach(ScopeRegistry.Instance.Unregister);
        End(scopes);
    }

    static void End(List<ILifetimeScope> scopes)
    {
        for (var i = scopes.Count - 1; i >= 0; i--)
            scopes[i].Dispose();
    }
}
