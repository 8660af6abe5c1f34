/*
 * Carries the two answers for ResetMediator: sure goes on with the level, cancel begins it anew.
 */
using Runtime;

namespace Game;

public sealed class ResetView : GameView
{
    [Authored] internal Button _btn_sure = null!;
    [Authored] internal Button _btn_cancel = null!;
}
