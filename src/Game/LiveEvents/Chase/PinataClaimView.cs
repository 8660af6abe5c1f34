using Runtime;
using Toolbox;

namespace Game;

public sealed class PinataClaimView : GameView
{
    [Authored] internal SceneObject _img_bg = null!;

    /// <summary>While what a level has brought flies in.</summary>
    [Authored] internal SceneObject _pl_collect = null!;
    [Authored] internal Transform _img_chase_booster = null!;
    [Authored] internal ChaseBooster _pl_chase_booster = null!;
    [Authored] internal ChaseMilestones _chase_milestones = null!;

    /// <summary>From the first picture to the beginning of the bar.</summary>
    [Authored] internal UICurrencyCollect _fly_chase_collect = null!;

    /// <summary>While a pinata hangs there.</summary>
    [Authored] internal SceneObject _pl_panata_box = null!;

    /// <summary>From the first of a cycle to the last; all that follow look like that one.</summary>
    [Authored] internal AniWrapper[] _pl_pnt = [];
    [Authored] internal Button _btn_smash = null!;
}
