using Runtime;
using Toolbox;

namespace Game;

public sealed class PinataRewardsView : GameView
{
    /// <summary>The look of a reward, of which the rows get copies.</summary>
    [Authored] internal RewardItem _reward = null!;

    [Authored] internal SceneObject _items = null!;
    [Authored] internal Transform _upperRow = null!;
    [Authored] internal Transform _lowerRow = null!;
    [Authored] internal Button _btn_get = null!;

    /// <summary>What the player has; seen while the rewards fly there.</summary>
    [Authored] internal SceneObject _balances = null!;
    [Authored] internal PropItem[] _props = [];

    [Authored] internal UICurrencyCollect _flight = null!;

    /// <summary>Where rewards fly to that are counted nowhere.</summary>
    [Authored] internal Transform _start = null!;
}
