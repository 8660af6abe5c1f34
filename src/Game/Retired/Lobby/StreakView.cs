/*
 * Both buttons do the same for StreakMediator: they close the view and open the guide.
 */
using Runtime;

namespace Game;

public sealed class StreakView : GameView
{
    [Authored] internal Button _btn_close = null!;
    [Authored] internal Button _btn_sure = null!;
}
