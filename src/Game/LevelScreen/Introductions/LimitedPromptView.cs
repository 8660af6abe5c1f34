using Runtime;

namespace Game;

public sealed class LimitedPromptView : GameView
{
    // The look through pieces, the timed box and the timed hole.
    [Authored] internal LimitedBoosterItem _pl_booster_xray = null!;
    [Authored] internal LimitedBoosterItem _pl_booster_box = null!;
    [Authored] internal LimitedBoosterItem _pl_booster_hole = null!;

    /// <summary>The streak of light behind the cards, which leaves by "onExit".</summary>
    [Authored] internal Animator _fx_Swipe = null!;

    [Authored] internal float _showDelay = 0.15f;
    [Authored] internal float _showInterval = 0.15f;
    [Authored] internal float _flyDelay = 0.35f;
    [Authored] internal float _flyInterval = 0.15f;
}
