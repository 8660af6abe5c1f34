namespace Runtime;

/// <summary>Without a network the game starts with the content it has.</summary>
sealed class StartUpCommand : GameCmd
{
    public override void Execute(string name, object? body, string? type) =>
        SendNotification(DeviceInfo.NetAvailable ? CmdConstant.START_GAME_CONFIG_REQUEST : CmdConstant.ENTER_GAME);
}
