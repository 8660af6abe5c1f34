using Runtime;

namespace Game;

public sealed class BoxBonanzaView : GameView
{
    /// <summary>What is left of the offer: its time and its packs.</summary>
    [Authored] internal Text _lbl_time = null!;
    [Authored] internal Text _lbl_available = null!;

    [Authored] internal Text _lbl_sale = null!;

    /// <summary>The price before the discount.</summary>
    [Authored] internal Text _lbl_money_out = null!;

    [Authored] internal Text _lbl_money = null!;
    [Authored] internal Button _btn_money = null!;
    [Authored] internal Button _btn_close = null!;
}
