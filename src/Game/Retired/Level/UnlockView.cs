/*
 * Holds the two buttons of UnlockMediator, both of which only close it.
 */
using Runtime;

namespace Game;

public sealed class UnlockView : GameView
{
    [Authored] internal Button _btn_ok = null!;
    [Authored] internal Button _btn_close = null!;
}
