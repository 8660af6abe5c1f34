using Runtime;

namespace Game;

public sealed class BoxView : GameView
{
    [Authored] internal Button _btnGold = null!;
    [Authored] internal Text _lblGoldCost = null!;
    [Authored] internal IAPRVButton _btnRV = null!;

    /// <summary>For members who needn't watch videos, with how many they may still skip today.</summary>
    [Authored] internal Button _btnVip = null!;
    [Authored] internal Text _lblVipSkips = null!;

    [Authored] internal Button _btnClose = null!;
}
