namespace Runtime;

/// <summary>A short message to the player, as <see cref="NotificationConstant.TOAST_NOTI"/> carries it, and for how many seconds it shows.</summary>
public sealed record ToastAttr(string Text, float ShowTime);
