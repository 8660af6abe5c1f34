/*
 * Holds the button by which WeeklyTipMediator closes the window.
 */
using Runtime;

namespace Game;

public sealed class WeeklyTipView : GameView
{
    [Authored] internal Button _btn_start = null!;
}
