namespace Runtime;

/// <summary>Asks for the current version and then for its content. Without a back end the game is entered at once.</summary>
public sealed class VersionUpdateProxy() : GameProxy(NAME)
{
    public new const string NAME = "VersionUpdateProxy";

    public void ConnectToServer() => SendNotification(CmdConstant.ENTER_GAME);

    public void ConnectToServerByVersion() => SendNotification(CmdConstant.ENTER_GAME);
}
