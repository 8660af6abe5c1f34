using Runtime;

namespace Game;

public sealed class RocketGameView : GameView
{
    [Authored] internal Button _btn_close = null!;
    [Authored] internal Button _btn_tip = null!;

    /// <summary>For the first, the second and the third place.</summary>
    [Authored] internal RewardBox[] _boxes = [];

    [Authored] internal RocketItem _player = null!;

    /// <summary>Two on each side of the player.</summary>
    [Authored] internal RocketItem[] _bots = [];

    /// <summary>What the rockets rise from the start to the finish.</summary>
    [Authored] internal float _distance;

    [Authored] internal Text _lbl_level_desc = null!;

    /// <summary>In place of the description once the race has ended.</summary>
    [Authored] internal SceneObject _img_end_tip = null!;

    /// <summary>Goes with the race.</summary>
    [Authored] internal SceneObject _clock = null!;
    [Authored] internal Text _lbl_end_time = null!;

    /// <summary>Celebrates a place that the player has won.</summary>
    [Authored] internal SceneObject _fx_place = null!;
}
