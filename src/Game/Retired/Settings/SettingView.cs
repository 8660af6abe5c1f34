using Runtime;
using Toolbox;

namespace Game;

public sealed class SettingView : GameView
{
    [Authored] internal Button _btn_close = null!;
    [Authored] internal Toggle _btn_music = null!;
    [Authored] internal Toggle _btn_acoustics = null!;
    [Authored] internal Toggle _btn_vibrate = null!;
    [Authored] internal Button _btn_privacy = null!;
    [Authored] internal Button _btn_restore = null!;

    /// <summary>Held, it copies the player's number.</summary>
    [Authored] internal ZynLongTouchButton _btn_copy = null!;
    [Authored] internal Text _lbl_copy = null!;

    /// <summary>The ways on, in a level.</summary>
    [Authored] internal SceneObject _pl_btn = null!;
    [Authored] internal Button _btn_continue = null!;
    [Authored] internal Button _btn_return = null!;

    // For testers, once they have found the way.
    [Authored] internal UnlockGM _unlockGM = null!;
    [Authored] internal SceneObject _pl_gm = null!;
    [Authored] internal Button _btn_gm = null!;
    [Authored] internal Button _btn_hide_gm = null!;

    /// <summary>Wins the level.</summary>
    [Authored] internal Button _btn_complete = null!;
}
