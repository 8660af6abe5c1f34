using Runtime;

namespace Game;

public sealed class PbTipView : GameView
{
    /// <summary>As large as the screen: any tap closes it.</summary>
    [Authored] internal Button _btnClose = null!;
    [Authored] internal MainLevelPath _path = null!;
}
