/*
 * Checks how components receive services from named scopes that installers create, and how long
 * those scopes live. ProjectInstaller supplies the lasting "Project" scope, while the small
 * installers below add "Level", which goes with its scene, and "Lobby", which stays. Test scenes
 * are built as dormant templates and handed out by Scenes.Source; loading one runs its installers
 * and fills its components through Construct. The helper services record what they saw when they
 * were built, which lets the tests check order and identity.
 */
using Autofac;
using Game;

namespace Tests;

public class ServiceScopeTests
{
    [Fact]
    public void A_component_gets_its_services_from_its_scene_and_from_what_lasts()
    {
        using var app = TestApp.New();
        new SceneObject("services").Add<ProjectInstaller>();
        var scene = SceneObject.Dormant("level");
        // The component stands before the installer among the children, so the scope must be ready
        // before any component is filled.
        scene.AddChild("early").Add<WantingMore>();
        scene.AddChild("services").Add<LevelServices>();
        app.Scenes.Source = _ => new(Task.FromResult<Template?>(new("level", scene)));

        app.Scenes.Load("level");
        var found = app.Scenes.FindAll<WantingMore>().Single();
        // The scope holds one Finder, shared by Scores and by the component that asks for it
        // directly.
        Assert.Same(found.Scores!.Finder, found.Finder);
        Assert.NotNull(found.Timers);
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<Scores>("Level", out var scores));
        Assert.Same(scores, found.Scores);
        // Finder looked for the scope while being built, so the scope was already registered by
        // then.
        Assert.True(scores.Finder.FoundScope);

        // The next scene brings its own; the old one is gone, and what lasts is still there.
        app.Scenes.Source = _ => new(Task.FromResult<Template?>(new("menu", SceneObject.Dormant("menu"))));
        app.Scenes.Load("menu");
        // The scope owns Scores, so leaving the scene disposes it along with the scope.
        Assert.True(scores.IsDisposed);
        Assert.False(ScopeRegistry.Instance.HasScope("Level"));
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<ITimerService>("Project", out var timers));
        Assert.Same(found.Timers, timers);
    }

    [Fact]
    public void Installers_that_come_later_take_part_and_those_that_last_stay_when_their_scene_goes()
    {
        using var app = TestApp.New();
        new SceneObject("services").Add<ProjectInstaller>();
        var scene = SceneObject.Dormant("lobby");
        scene.AddChild("services").Add<LobbyServices>();
        app.Scenes.Source = _ => new(Task.FromResult<Template?>(new("lobby", scene)));
        app.Scenes.Load("lobby");
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<Scores>("Lobby", out var scores));

        new SceneObject("more").Add<LevelServices>();
        // The lobby's Finder was built before "Level" existed and would say false; true shows that
        // the late component got the one from the newer scope.
        Assert.True(new SceneObject("late").Add<WantingMore>().Finder?.FoundScope);

        // The scene brings a second LobbyServices, but the first one lasts: the same Scores must
        // be found, and not disposed.
        app.Scenes.Load("lobby");
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<Scores>("Lobby", out var later));
        Assert.Same(scores, later);
        Assert.False(scores.IsDisposed);
        // LobbyServices registers no timers, so a scope also passes on what the project offers.
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<ITimerService>("Lobby", out _));
    }

    [Fact]
    public void What_a_scope_cannot_give_is_logged_and_an_absent_scope_is_not()
    {
        using var app = TestApp.New(out var log);
        new SceneObject("services").Add<ProjectInstaller>();
        // A missing scope is an ordinary answer and logs nothing; a scope that exists but lacks
        // the service leaves one entry.
        Assert.False(ScopeRegistry.Instance.TryResolveInScope<Scores>("Level", out _));
        Assert.Empty(log);
        Assert.False(ScopeRegistry.Instance.TryResolveInScope<Scores>("Project", out _));
        Assert.Contains("ScopeRegistry TryResolveInScope failed: ", Assert.Single(log).Text);
    }

    [Fact]
    public void One_failing_service_leaves_the_others_of_its_scene_alone()
    {
        using var app = TestApp.New(out var log);
        // The flag is set in the callback of Add, so that InstallBindings already sees it.
        new SceneObject("services").Add<LevelServices>(installer => installer.Breaks = true);
        Assert.Contains(log, entry => entry.Exception?.ToString().Contains("out of order") == true);
        Assert.True(ScopeRegistry.Instance.TryResolveInScope<Scores>("Level", out _));
    }

    sealed class LevelServices : Installer
    {
        public bool Breaks;

        public override string ScopeName => "Level";

        public override void InstallBindings(ContainerBuilder services)
        {
            // Registered ahead of the others, so its failure comes before they have had their
            // turn.
            if (Breaks)
                services.Eager<Broken>();
            services.Eager<Finder>();
            services.Single<Scores>();
        }
    }

    sealed class LobbyServices : Installer
    {
        public override string ScopeName => "Lobby";
        public override bool Lasts => true;

        public override void InstallBindings(ContainerBuilder services)
        {
            services.Single<Finder>();
            services.Single<Scores>();
        }
    }

    sealed class Finder
    {
        /// <summary>
        /// Asked once, while the object is being built, and kept; later changes to the scopes do
        /// not alter it.
        /// </summary>
        public bool FoundScope { get; } = ScopeRegistry.Instance.HasScope("Level");
    }

    sealed class Broken
    {
        public Broken() => throw new InvalidOperationException("out of order");
    }

    sealed class Scores(Finder finder) : IDisposable
    {
        public Finder Finder => finder;
        public bool IsDisposed { get; private set; }

        public void Dispose() => IsDisposed = true;
    }

    sealed class WantingMore : Wanting
    {
        public Finder? Finder { get; private set; }

        /// <summary>
        /// Runs in addition to the Construct of the base class and depends on it coming first: if
        /// Scores is still missing, Finder stays null and the tests notice.
        /// </summary>
        public void Construct(Finder finder) => Finder = Scores == null ? null : finder;
    }

    class Wanting : Component
    {
        public ITimerService? Timers { get; private set; }
        public Scores? Scores { get; private set; }

        /// <summary>
        /// Takes timers from the project and scores from the scene in a single call, so one
        /// component draws on both scopes.
        /// </summary>
        public void Construct(ITimerService timers, Scores scores) => (Timers, Scores) = (timers, scores);
    }
}
