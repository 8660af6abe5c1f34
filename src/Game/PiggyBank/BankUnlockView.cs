using Runtime;
using Toolbox;

namespace Game;

public sealed class BankUnlockView : GameView
{
    /// <summary>The bank waits for the first tap, over its badge if that can be seen.</summary>
    [Authored] internal SceneObject _pl_unlock = null!;
    [Authored] internal UIAnchorBinder _bank_point = null!;
    [Authored] internal Button _btn_bank = null!;

    /// <summary>How it works.</summary>
    [Authored] internal SceneObject _pl_tip = null!;
    [Authored] internal Button _btn_start = null!;
}
