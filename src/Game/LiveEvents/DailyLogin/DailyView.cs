using Runtime;

namespace Game;

public sealed class DailyView : GameView
{
    /// <summary>The days before the last, which has the box.</summary>
    [Authored] internal DailyItem[] _pl_daily = [];
    [Authored] internal DailyItem _dailyBox = null!;

    [Authored] internal Button _btn_close = null!;

    // Grey twins stand where there is nothing to be had.
    [Authored] internal Button _btn_get = null!;
    [Authored] internal SceneObject _btn_get_grey = null!;
    [Authored] internal IAPRVButton _btn_rv = null!;
    [Authored] internal SceneObject _btn_rv_grey = null!;

    /// <summary>What the window says while a gift waits, and once it was taken.</summary>
    [Authored] internal SceneObject _lbl_tip_today = null!;
    [Authored] internal SceneObject _lbl_tip_comeback = null!;

    [Authored] internal GiftFlight _flight = null!;
}
