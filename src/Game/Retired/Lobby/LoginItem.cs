using Runtime;

namespace Game;

/// <summary>A level on the lobby's path, what is special about it, and the challenge that branches off there.</summary>
public sealed class LoginItem : GameView
{
    /// <summary>The path up to the next level, as far as the player has come.</summary>
    [Authored] internal Image _level_fill = null!;

    [Authored] internal Image _img_level = null!;
    [Authored] internal Image _icon = null!;
    [Authored] internal Text _lbl_level = null!;
    [Authored] internal SceneObject _img_complete = null!;
    [Authored] internal SceneObject _img_hard = null!;
    [Authored] internal SceneObject _img_bonus = null!;
    [Authored] internal SceneObject _img_limited = null!;

    [Authored] internal SceneObject _item_challenge = null!;
    [Authored] internal Image _challenge_fill = null!;
    [Authored] internal Image _img_challengeicon = null!;
    [Authored] internal SceneObject _bg_challengehard = null!;
    [Authored] internal SceneObject _img_challengetick = null!;
    [Authored] internal RewardItem _img_challengereward = null!;
    [Authored] internal SceneObject _img_padlock_01 = null!;
}
