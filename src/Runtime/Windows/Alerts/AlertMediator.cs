/*
 * Fills one alert window for two events and remembers in _type which came last, since the buttons
 * act by it. BindUIEvent hooks the buttons up once for each mediator; HandleNotification then sets
 * the type and passes the texts to Say.
 */
namespace Runtime;

/// <summary>Tells of a lost connection or of a victory; what it says comes as a notification.</summary>
public sealed class AlertMediator : GameMediator<AlertView>
{
    EnumAlertViewType _type = EnumAlertViewType.KNone;

    public override List<string> ListNotificationInterests() =>
        [NotificationConstant.OFFLINE_RECONNECT, NotificationConstant.GAME_WIN];

    public override void HandleNotification(string name, object? body, string? type)
    {
        // The interests above list just two names, so whatever isn't GAME_WIN is taken for a lost
        // connection.
        _type = name == NotificationConstant.GAME_WIN ? EnumAlertViewType.KWin : EnumAlertViewType.KOfflineReconnect;
        if (_type == EnumAlertViewType.KWin)
            Say("胜 利", "你赢了(＾－＾)V", "敬请期待", "返回登录");
        else
            Say("网 络", "网络迷路了噢！", View._sureText.Value, null);
    }

    protected internal override void BindUIEvent()
    {
        View._sure.Clicked.Add(BtnSureClick);
        View._close.Clicked.Add(BtnCloseClick);
        View._cancel.Clicked.Add(BtnCloseClick);
    }

    void Say(string title, string content, string sure, string? cancel)
    {
        View._title.Value = title;
        View._content.Value = $"<color=red><size=30>{content}</size></color>";
        View._sureText.Value = sure;
        View._cancelText.Value = cancel ?? "";
        // Without a cancel text both cancel and close vanish, which leaves the sure button as the
        // way out.
        View._cancel.Object.SetActive(cancel != null);
        View._close.Object.SetActive(cancel != null);
    }

    // After a victory it only announces what is to come.
    void BtnSureClick()
    {
        if (_type != EnumAlertViewType.KWin)
            Close();
    }

    void BtnCloseClick()
    {
        Close();
        // Goes out after the window was told to close; _type belongs to this mediator and still
        // holds.
        if (_type == EnumAlertViewType.KWin)
            SendNotification(NotificationConstant.STOP_SOCKET_RECONNECT);
    }
}
