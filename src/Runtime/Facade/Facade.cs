namespace Runtime;

/// <summary>
/// Where the modules meet without knowing each other: proxies hold data, commands act, mediators stand for what
/// is shown. A notification reaches its command first, then the interested mediators, the newest first.
/// </summary>
public class Facade
{
    readonly Dictionary<string, Proxy> _proxies = [];
    readonly Dictionary<string, Command> _commands = [];
    readonly Dictionary<string, Mediator> _mediators = [];
    readonly Dictionary<string, Mediator[]> _interested = [];

    /// <summary>The application's facade; a plain one until <see cref="AppFacade"/> takes its place.</summary>
    public static Facade Instance
    {
        get => App.Current.State<Slot>().Facade ??= new();
        protected set => App.Current.State<Slot>().Facade = value;
    }

    /// <summary>Adds the proxy; its name must be free.</summary>
    public void RegisterProxy(Proxy proxy)
    {
        _proxies.Add(proxy.ProxyName, proxy);
        proxy.OnRegister();
    }

    public bool HasProxy(string name) => _proxies.ContainsKey(name);

    public Proxy RetrieveProxy(string name) => _proxies[name];

    public void RemoveProxy(string name)
    {
        var proxy = _proxies[name];
        _proxies.Remove(name);
        proxy.OnRemove();
    }

    /// <summary>Makes the command handle every notification of this name, which must be free.</summary>
    public void RegisterCommand(string name, Command command) => _commands.Add(name, command);

    public bool HasCommand(string name) => _commands.ContainsKey(name);

    public void RemoveCommand(string name) => _commands.Remove(name);

    /// <summary>Adds the mediator. A second one of the same name is notified too, but can't be found by it.</summary>
    public virtual void RegisterMediator(Mediator mediator)
    {
        _mediators.TryAdd(mediator.MediatorName, mediator);
        mediator.IsRegistered = true;
        foreach (var name in mediator.ListNotificationInterests())
            _interested[name] = [.. _interested.GetValueOrDefault(name, []), mediator];
        mediator.OnRegister();
    }

    public bool HasMediator(string name) => _mediators.ContainsKey(name);

    public Mediator? RetrieveMediator(string name) => _mediators.GetValueOrDefault(name);

    public void RemoveMediator(string name) => RemoveMediator(_mediators[name]);

    public void RemoveMediator(Mediator mediator)
    {
        if (!mediator.IsRegistered)
            return;
        mediator.IsRegistered = false;
        if (_mediators.GetValueOrDefault(mediator.MediatorName) == mediator)
            _mediators.Remove(mediator.MediatorName);
        foreach (var (name, others) in _interested)
            if (others.Contains(mediator))
                _interested[name] = [.. others.Where(other => other != mediator)];
        mediator.OnRemove();
    }

    /// <summary>
    /// Delivers at once. Mediators that come meanwhile miss it; those that go before their turn don't get it.
    /// </summary>
    public void SendNotification(string name, object? body = null, string? type = null)
    {
        if (_commands.TryGetValue(name, out var command))
            command.Execute(name, body, type);
        if (!_interested.TryGetValue(name, out var mediators))
            return;
        for (var i = mediators.Length - 1; i >= 0; i--)
            if (mediators[i].IsRegistered)
                mediators[i].HandleNotification(name, body, type);
    }

    sealed class Slot
    {
        public Facade? Facade;
    }
}
