namespace Runtime;

/// <summary>Shows a short message that goes by itself. A new message has its full time.</summary>
public sealed class ToastMediator : GameMediator<ToastView>
{
    readonly ZynTimer.Handle _closing = new();

    public override List<string> ListNotificationInterests() => [NotificationConstant.TOAST_NOTI];

    public override void HandleNotification(string name, object? body, string? type)
    {
        if (body is not ToastAttr toast)
            return;
        View._tip.Value = toast.Text;
        ZynTimer.In(toast.ShowTime, Close, handle: _closing);
    }

    protected internal override void WinClose() => _closing.Cancel();
}
