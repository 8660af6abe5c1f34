using Runtime;

namespace Game;

/// <summary>Shows the messages of those who don't know the game's toasts.</summary>
sealed class ToastMediator() : Mediator("ToastMediator")
{
    public override List<string> ListNotificationInterests() => [NotificationConstant.TOAST_NOTI];

    public override void HandleNotification(string name, object? body, string? type)
    {
        if (body is ToastAttr toast)
            UIUtility.ShowToast(toast.Text, toast.ShowTime);
    }

    [StartHook]
    internal static void Listen() => AppFacade.Instance.RegisterGlobalMediator(new ToastMediator());
}
