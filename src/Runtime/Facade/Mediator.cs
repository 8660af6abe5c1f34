namespace Runtime;

/// <summary>Stands between a view and the rest: hears the notifications it lists and acts on the view.</summary>
public class Mediator(string mediatorName = Mediator.NAME, SceneObject? viewComponent = null)
{
    public const string NAME = "Mediator";

    public string MediatorName { get; private protected init; } = mediatorName;

    /// <summary>The object of the window, for a window's mediator.</summary>
    public SceneObject? ViewComponent { get; private protected set; } = viewComponent;

    protected static Facade Facade => Facade.Instance;

    internal bool IsRegistered { get; set; }

    public virtual void HandleNotification(string name, object? body, string? type) { }

    /// <summary>Asked once, when it is registered; a name listed twice is heard twice.</summary>
    public virtual List<string> ListNotificationInterests() => [];

    public virtual void OnRegister() { }
    public virtual void OnRemove() { }

    public void SendNotification(string name, object? body = null, string? type = null) =>
        Facade.SendNotification(name, body, type);
}
