using Runtime;

namespace Game;

public sealed class ThemeView : GameView
{
    [Authored] internal Image _progress = null!;
    [Authored] internal Text _lbl_step = null!;

    /// <summary>Places along the progress bar.</summary>
    [Authored] internal List<ThemeReward> _rewards = [];

    [Authored] internal Button _btn_home = null!;

    /// <summary>Slides in from the side, with the other events in it.</summary>
    [Authored] internal RectTransform _pl_collections = null!;
    [Authored] internal SceneObject _bg_collections = null!;
    [Authored] internal List<ThemeItem> _items = [];

    // The list is as high as its items, up to a limit from where it scrolls.
    [Authored] internal float _itemHeight;
    [Authored] internal float _frameHeight;
    [Authored] internal int _mostInSight = 4;
    [Authored] internal Button _btn_in = null!;
    [Authored] internal Button _btn_out = null!;

    /// <summary>Leads to the events that are sold.</summary>
    [Authored] internal Button _btn_collections = null!;
    [Authored] internal SceneObject _collections_red = null!;

    [Authored] internal Button _btn_challenge = null!;
    [Authored] internal Text _lbl_day = null!;
    [Authored] internal SceneObject _bg_day = null!;

    /// <summary>What the button says while there is a level to play.</summary>
    [Authored] internal SceneObject _lbl_challenge = null!;
    [Authored] internal Text _lbl_num_challenge = null!;
    [Authored] internal SceneObject _bg_rv = null!;

    /// <summary>No try is left today.</summary>
    [Authored] internal SceneObject _lbl_challenge_001 = null!;

    /// <summary>All levels are won.</summary>
    [Authored] internal SceneObject _lbl_challenge_002 = null!;
}
