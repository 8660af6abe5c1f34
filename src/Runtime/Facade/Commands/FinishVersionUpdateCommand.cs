namespace Runtime;

/// <summary>The version is current: its content is next.</summary>
sealed class FinishVersionUpdateCommand : GameCmd
{
    public override void Execute(string name, object? body, string? type) =>
        ((VersionUpdateProxy)Facade.RetrieveProxy(VersionUpdateProxy.NAME)).ConnectToServerByVersion();
}
