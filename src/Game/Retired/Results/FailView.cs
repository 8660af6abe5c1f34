using Runtime;
using Toolbox;

namespace Game;

public sealed class FailView : GameView
{
    /// <summary>The pages of <see cref="FailMediator"/>, in their order.</summary>
    [Authored] internal UIStateController _state_controller = null!;

    // The ways back into the level.
    [Authored] internal Button _btn_close = null!;
    [Authored] internal Button _btn_gold = null!;
    [Authored] internal Text _lbl_gold_cost = null!;
    [Authored] internal VsqPurchaseInfo _purchaseInfo = null!;
    [Authored] internal Button _btn_gold_vip = null!;
    [Authored] internal Text _lbl_gold_vip_skips = null!;
    [Authored] internal ReviveGift _gift = null!;
    [Authored] internal StoreProductWrapper _bundles = null!;

    // What is lost without them.
    [Authored] internal LevelLosses _losses = null!;
    [Authored] internal Button _btn_close_many = null!;
    [Authored] internal Button _btn_giveup_many = null!;
    [Authored] internal Button _btn_revive_many = null!;
    [Authored] internal Text _lbl_need = null!;

    // The end of a main level.
    [Authored] internal Button _btn_close_retry = null!;
    [Authored] internal Button _btn_retry = null!;

    // The end of any other.
    [Authored] internal ResultCaption _caption = null!;
    [Authored] internal Button _btn_return = null!;
}
