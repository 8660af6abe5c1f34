namespace Runtime;

public sealed class ToastView : GameView
{
    [Authored] internal Text _tip = null!;
}
