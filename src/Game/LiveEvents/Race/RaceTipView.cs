/*
 * Holds the one button with which RaceTipMediator closes the tip.
 */
using Runtime;

namespace Game;

public sealed class RaceTipView : GameView
{
    [Authored] internal Button _btn_start = null!;
}
