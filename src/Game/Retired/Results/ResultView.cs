using Runtime;
using Toolbox;

namespace Game;

public sealed class ResultView : GameView
{
    [Authored] internal SceneObject _pl_victory = null!;
    [Authored] internal ResultCaption _caption = null!;

    // After a level of a themed event.
    [Authored] internal SceneObject _pl_theme = null!;
    [Authored] internal Image _img_theme = null!;

    /// <summary>Those of the seasons; others share the usual picture.</summary>
    [Authored] internal Dictionary<EThemeGroup, Sprite> _themes = [];

    [Authored] internal RewardItem _theme_reward = null!;

    // The ways on.
    [Authored] internal Button _btn_return = null!;
    [Authored] internal Button _btn_next = null!;
    [Authored] internal Button _btn_theme_get = null!;

    /// <summary>Takes the coins and leads on.</summary>
    [Authored] internal Button _btn_reward_gold = null!;
    [Authored] internal Text _lbl_reward_gold = null!;

    [Authored] internal ChaseBooster _chase_booster = null!;
    [Authored] internal UICurrencyCollect _fly_gold_collect = null!;
}
