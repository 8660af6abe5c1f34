namespace Runtime;

/// <summary>Only builds that update their content look for a new version first.</summary>
sealed class GameConfigRequestCommand : GameCmd
{
    public override void Execute(string name, object? body, string? type)
    {
        if (GameApp.Instance is not { IsCdnMode: true })
        {
            SendNotification(CmdConstant.ENTER_GAME);
            return;
        }
        UIManager.Instance.ShowUI(UI.s_updateInfo);
        SendNotification(CmdConstant.START_CHECK_UPDATE);
    }
}
