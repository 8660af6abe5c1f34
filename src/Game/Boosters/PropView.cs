/*
 * Ties the booster popup to a view through an authored reference.
 */
using Runtime;

namespace Game;

public sealed class PropView : GameView
{
    [Authored] internal PropViewPopup _popup = null!;
}
