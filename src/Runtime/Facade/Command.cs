namespace Runtime;

/// <summary>Acts on every notification of the name it is registered for.</summary>
public class Command
{
    protected static Facade Facade => Facade.Instance;

    public virtual void Execute(string name, object? body, string? type) { }

    public void SendNotification(string name, object? body = null, string? type = null) =>
        Facade.SendNotification(name, body, type);
}
