/*
 * Holds what RoomMediator fills and listens to; the length of _rewards limits how many rewards are
 * shown.
 */
using Runtime;

namespace Game;

public sealed class RoomView : GameView
{
    /// <summary>Who lives in the room.</summary>
    [Authored] internal Image _img_role = null!;

    [Authored] internal RewardItem[] _rewards = [];
    [Authored] internal IAPRVButton _btn_video = null!;
    [Authored] internal Button _btn_close = null!;
}
