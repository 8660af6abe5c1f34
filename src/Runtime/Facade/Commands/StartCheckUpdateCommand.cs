/*
 * Starts the version check by having the registered VersionUpdateProxy connect to the server.
 */
namespace Runtime;

sealed class StartCheckUpdateCommand : GameCmd
{
    public override void Execute(string name, object? body, string? type) =>
        ((VersionUpdateProxy)Facade.RetrieveProxy(VersionUpdateProxy.NAME)).ConnectToServer();
}
