/*
 * Holds the parts of the invitation, which RocketPopupMediator fills and binds.
 */
using Runtime;

namespace Game;

public sealed class RocketPopupView : GameView
{
    [Authored] internal Text _lbl_rocket_title = null!;
    [Authored] internal Text _lbl_rocket_desc = null!;
    /// <summary>
    /// Counts down to the season's end, not the race's.
    /// </summary>
    [Authored] internal Text _lbl_sky_time = null!;
    [Authored] internal Button _btn_close = null!;
    [Authored] internal Button _btn_tip = null!;
    [Authored] internal Button _btn_join = null!;
}
