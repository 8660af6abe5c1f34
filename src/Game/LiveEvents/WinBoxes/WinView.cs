using Runtime;

namespace Game;

public sealed class WinView : GameView
{
    [Authored] internal Text _lbl_win_title = null!;
    [Authored] internal Button _btn_play = null!;
    [Authored] internal Button _btn_close = null!;

    // The way to the next box.
    [Authored] internal Image _win_pb_pro = null!;
    [Authored] internal Text _lbl_win_step = null!;
    [Authored] internal Image _img_icon_box = null!;

    /// <summary>Takes the box from the end of the way to the others.</summary>
    [Authored] internal Image _img_fly_box = null!;

    /// <summary>One for each phase, with the number of boxes below it.</summary>
    [Authored] internal RewardBox[] _boxes = [];
    [Authored] internal Text[] _counts = [];

    /// <summary>Takes what was in the boxes to the button that leads on.</summary>
    [Authored] internal SceneObject _fly_rewards = null!;
}
