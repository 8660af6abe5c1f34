/*
 * Holds the text and two buttons that GiveupMediator fills and wires.
 */
using Runtime;

namespace Game;

public sealed class GiveupView : GameView
{
    [Authored] internal Text _lbl_des_001 = null!;
    [Authored] internal Button _btn_giveup = null!;
    [Authored] internal Button _btn_continue = null!;
}
