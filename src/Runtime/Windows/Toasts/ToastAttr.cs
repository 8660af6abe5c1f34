namespace Runtime;

/// <summary>What a toast says, and for how many seconds.</summary>
public sealed record ToastAttr(string Text, float ShowTime = 1.5f);
