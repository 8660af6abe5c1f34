using Runtime;

namespace Game;

public sealed class BankView : GameView
{
    [Authored] internal Button _btn_close = null!;

    /// <summary>What the next win adds.</summary>
    [Authored] internal Text _lbl_delta_count = null!;

    /// <summary>While the bank is open.</summary>
    [Authored] internal SceneObject _pl_open = null!;

    /// <summary>Fills as the bank does. The feet of an empty one are full already.</summary>
    [Authored] internal Image _bank_pb_pro = null!;
    [Authored] internal Text _lbl_bank_num = null!;

    /// <summary>Bursts by "Break".</summary>
    [Authored] internal Animator _pig = null!;

    /// <summary>What the player is to do with it.</summary>
    [Authored] internal Text _lbl_hint = null!;

    [Authored] internal Text _lbl_bank_time = null!;
    [Authored] internal BankProduct[] _products = [];

    /// <summary>While it rests.</summary>
    [Authored] internal SceneObject _pl_close = null!;
    [Authored] internal Text _lbl_time_close = null!;
}
