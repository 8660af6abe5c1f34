using Runtime;

namespace Game;

public sealed class ObstacleView : GameView
{
    /// <summary>What is said of each obstacle.</summary>
    [Authored] internal Dictionary<LevelType, SceneObject> _tips = [];

    /// <summary>Covers the whole screen.</summary>
    [Authored] internal Button _btn_tap = null!;
}
