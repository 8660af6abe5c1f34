/*
 * Holds the authored parts that PowerMediator fills and binds; it shows either _pl_power or
 * _pl_hammer.
 */
using Runtime;

namespace Game;

public sealed class PowerView : GameView
{
    /// <summary>Offers a life.</summary>
    [Authored] internal SceneObject _pl_power = null!;
    [Authored] internal Button _btn_gold = null!;
    [Authored] internal Text _lbl_get_coins = null!;
    [Authored] internal IAPRVButton _btn_video = null!;

    /// <summary>Warns that leaving costs a life.</summary>
    [Authored] internal SceneObject _pl_hammer = null!;
    [Authored] internal Button _btn_leave = null!;

    /// <summary>
    /// Active only together with the warning, not with the offer.
    /// </summary>
    [Authored] internal SceneObject _lives = null!;
    [Authored] internal Button _btn_close = null!;
}
