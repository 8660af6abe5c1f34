namespace Runtime;

/// <summary>Only builds that update their content look for a new version first.</summary>
sealed class GameConfigRequestCommand : GameCmd
{
    public override void Execute(string name, object? body, string? type) =>
        SendNotification(GameApp.Instance is { IsCdnMode: true } ? CmdConstant.START_CHECK_UPDATE : CmdConstant.ENTER_GAME);
}
