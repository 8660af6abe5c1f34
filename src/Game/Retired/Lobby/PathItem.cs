using Runtime;

namespace Game;

/// <summary>A level on a path from below to above: still to come, the player's own, or won.</summary>
public sealed class PathItem : GameView
{
    // The path to the next level and from the last one, where the player has walked it.
    [Authored] internal Image _img_top_fill = null!;
    [Authored] internal Image _img_bottom_fill = null!;

    [Authored] internal SceneObject _img_grey = null!;
    [Authored] internal Image _img_grey_icon = null!;
    [Authored] internal SceneObject _img_yellow = null!;
    [Authored] internal Image _img_yellow_icon = null!;
    [Authored] internal SceneObject _img_green = null!;
    [Authored] internal Image _img_green_icon = null!;

    [Authored] internal Text _lbl_path_level = null!;
}
