/*
 * Holds the alert's texts and buttons, set by the template's author; AlertMediator fills the texts
 * and handles the clicks.
 */
namespace Runtime;

public sealed class AlertView : GameView
{
    [Authored] internal Text _title = null!;
    [Authored] internal Text _content = null!;
    [Authored] internal Button _close = null!;
    [Authored] internal Button _sure = null!;
    [Authored] internal Text _sureText = null!;
    [Authored] internal Button _cancel = null!;
    [Authored] internal Text _cancelText = null!;
}
