using Runtime;

namespace Game;

public sealed class ChallengeView : GameView
{
    [Authored] internal Image _img_icon_challenge = null!;

    /// <summary>What the challenge gives beside its coins.</summary>
    [Authored] internal RewardItem _challenge = null!;

    [Authored] internal Button _btn_start = null!;
    [Authored] internal Button _btn_close = null!;
}
