/*
 * Holds the chase panel and close button that ChaseEventMediator binds.
 */
using Runtime;

namespace Game;

public sealed class ChaseEventView : GameView
{
    [Authored] internal ChaseEvent _event = null!;
    [Authored] internal Button _btn_close = null!;
}
