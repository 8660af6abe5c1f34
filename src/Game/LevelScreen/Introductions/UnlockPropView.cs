using Runtime;

namespace Game;

public sealed class UnlockPropView : GameView
{
    [Authored] internal SceneObject _img_bg = null!;

    /// <summary>What flies, and the button to try, lie in it.</summary>
    [Authored] internal Transform _center = null!;

    [Authored] internal SceneObject _pl_free = null!;
    [Authored] internal Button _btn_get = null!;

    // For the hammer, the shuffle and the broom: the picture that flies and what its use does.
    [Authored] internal SceneObject _pl_add_hole = null!;
    [Authored] internal Image _img_icon_hole = null!;
    [Authored] internal SceneObject _img_hole_tip = null!;
    [Authored] internal SceneObject _pl_refresh = null!;
    [Authored] internal Image _img_icon_refresh = null!;
    [Authored] internal SceneObject _img_refresh_tip = null!;
    [Authored] internal SceneObject _pl_clean_screws = null!;
    [Authored] internal Image _img_icon_clean = null!;
    [Authored] internal SceneObject _img_clean_tip = null!;

    [Authored] internal SceneObject _pl_tu_use = null!;

    /// <summary>The hand that points at the button to try.</summary>
    [Authored] internal Transform _tu_use_prop = null!;
}
