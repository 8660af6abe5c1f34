/*
 * Builds the application's facade on first use and keeps track of mediators by window and by name.
 * The getter of Instance puts the facade in place and registers its proxies and commands; StartUp
 * then sends the notification that sets the commands going. A window's mediator is found again by
 * its scene object, a global one by its name. Global mediators that want frames share one binder,
 * made when the first of them comes.
 */
namespace Runtime;

/// <summary>The game's facade: knows the commands of the start-up and which mediator belongs to which window.</summary>
public sealed class AppFacade : Facade
{
    public const string STARTUP = "AppFacade.StartUp";

    readonly Dictionary<SceneObject, Mediator> _byView = [];
    readonly Dictionary<string, Mediator> _global = [];

    /// <summary>Gives frames to those that belong to no window and want them.</summary>
    BehaviourBinder? _frames;

    AppFacade() { }

    public static new AppFacade Instance
    {
        get
        {
            // The base getter makes a plain facade when there is none, so the type has to be
            // checked. What was registered with a plain one isn't carried over.
            if (Facade.Instance is AppFacade made)
                return made;
            var facade = new AppFacade();
            // Set before the registrations, so that a proxy asking for the instance while it is
            // registered finds this one and doesn't start another.
            Facade.Instance = facade;
            TimeData.Instance.RecordBeginTime();
            facade.RegisterProxies();
            facade.RegisterCommands();
            return facade;
        }
    }

    public void StartUp() => SendNotification(STARTUP);

    public override void RegisterMediator(Mediator mediator)
    {
        // A later mediator for the same view takes the place of the earlier one here, so
        // RemoveView finds only the latest.
        if (mediator.ViewComponent is { } view)
            _byView[view] = mediator;
        base.RegisterMediator(mediator);
    }

    /// <summary>Removes the mediator of a window that is going away.</summary>
    public void RemoveView(SceneObject view)
    {
        if (_byView.Remove(view, out var mediator))
            RemoveMediator(mediator);
    }

    /// <summary>Adds a mediator that belongs to no window. Where there is one of its name already, that one stays.</summary>
    public void RegisterGlobalMediator(Mediator mediator)
    {
        // A refused mediator never gets to the base: it hears no notifications and its OnRegister
        // doesn't run.
        if (!_global.TryAdd(mediator.MediatorName, mediator))
        {
            Log.Error("Can not add same meditor " + mediator.MediatorName);
            return;
        }
        // IsOpenUpdate is asked only here; turning it on later brings no frames.
        if (mediator is GameMediator { IsOpenUpdate: true } lively)
        {
            _frames ??= MakeFrames();
            _frames.updateCallback += lively.Update;
            _frames.fixedUpdateCallback += lively.FixedUpdate;
            _frames.lateUpdateCallback += lively.LateUpdate;
        }
        // Calls the base and not the override above, so a global mediator isn't entered by view.
        base.RegisterMediator(mediator);
    }

    public void RemoveGlobalMediator(string name)
    {
        Log.Warn("RemoveMediator: " + name);
        if (!_global.Remove(name, out var mediator))
            return;
        // Doesn't ask for IsOpenUpdate, which may have changed since. Taking away a callback that
        // was never added does nothing.
        if (mediator is GameMediator lively)
        {
            _frames?.updateCallback -= lively.Update;
            _frames?.fixedUpdateCallback -= lively.FixedUpdate;
            _frames?.lateUpdateCallback -= lively.LateUpdate;
        }
        // Removed by object, not by name, since the base may hold another mediator under the same
        // name.
        RemoveMediator(mediator);
    }

    static BehaviourBinder MakeFrames()
    {
        var host = new SceneObject("GlobalBehaviour");
        App.Current.Scenes.Keep(host);
        return host.Add<BehaviourBinder>();
    }

    void RegisterProxies()
    {
        RegisterProxy(new VersionUpdateProxy());
        RegisterProxy(new SettingProxy());
    }

    void RegisterCommands()
    {
        // STARTUP leads to the config request, or straight to ENTER_GAME without a network. Each
        // name can be registered only once; a second Add throws.
        RegisterCommand(STARTUP, new StartUpCommand());
        RegisterCommand(CmdConstant.START_GAME_CONFIG_REQUEST, new GameConfigRequestCommand());
        RegisterCommand(CmdConstant.START_CHECK_UPDATE, new StartCheckUpdateCommand());
        RegisterCommand(CmdConstant.CHECK_UPDATE_FINISH, new FinishVersionUpdateCommand());
        RegisterCommand(CmdConstant.ENTER_GAME, new EnterGameCommand());
    }
}
