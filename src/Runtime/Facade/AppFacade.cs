namespace Runtime;

/// <summary>The game's facade: knows the commands of the start-up and which mediator belongs to which window.</summary>
public sealed class AppFacade : Facade
{
    public const string STARTUP = "AppFacade.StartUp";

    readonly Dictionary<SceneObject, Mediator> _byView = [];
    readonly Dictionary<string, Mediator> _global = [];

    AppFacade() { }

    public static new AppFacade Instance
    {
        get
        {
            if (Facade.Instance is AppFacade made)
                return made;
            var facade = new AppFacade();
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

    /// <summary>Adds a mediator that belongs to no window; its name must be free among its kind.</summary>
    public void RegisterGlobalMediator(Mediator mediator)
    {
        _global.Add(mediator.MediatorName, mediator);
        base.RegisterMediator(mediator);
    }

    public void RemoveGlobalMediator(string name)
    {
        var mediator = _global[name];
        _global.Remove(name);
        RemoveMediator(mediator);
    }

    void RegisterProxies()
    {
        RegisterProxy(new VersionUpdateProxy());
        RegisterProxy(new SettingProxy());
    }

    void RegisterCommands()
    {
        RegisterCommand(STARTUP, new StartUpCommand());
        RegisterCommand(CmdConstant.START_GAME_CONFIG_REQUEST, new GameConfigRequestCommand());
        RegisterCommand(CmdConstant.START_CHECK_UPDATE, new StartCheckUpdateCommand());
        RegisterCommand(CmdConstant.CHECK_UPDATE_FINISH, new FinishVersionUpdateCommand());
        RegisterCommand(CmdConstant.ENTER_GAME, new EnterGameCommand());
    }
}
