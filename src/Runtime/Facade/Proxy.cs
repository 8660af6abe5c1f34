/*
 * Gives data a fixed name under which the facade stores it. The facade calls OnRegister once the
 * proxy can be found, and OnRemove once it no longer can.
 */
namespace Runtime;

/// <summary>Holds data that others find by name.</summary>
public class Proxy(string proxyName = Proxy.NAME, object? data = null)
{
    public const string NAME = "Proxy";

    public string ProxyName { get; } = proxyName;
    public object? Data { get; set; } = data;

    protected static Facade Facade => Facade.Instance;

    public virtual void OnRegister() { }
    public virtual void OnRemove() { }

    public void SendNotification(string name, object? body = null, string? type = null) =>
        Facade.SendNotification(name, body, type);
}
