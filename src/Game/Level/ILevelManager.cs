namespace Game;

/// <summary>Takes one level from the player's entry to its won or lost end, and back again after a revive or a restart.</summary>
public interface ILevelManager
{
    LevelArea? Area { get; }

    void Init(LevelConfig levelData);
    void OnEnter();
    void Prepare();
    void Ready(int id, ELevelMode mode);
    void Begin(SceneObject? template);
    void StartLevel();
    void OnBoxFinish();

    /// <param name="isPutInHoleQueue">The screw went into a waiting hole, not into a box.</param>
    void OnPutFinish(bool isPutInHoleQueue);

    void Pause();
    void Resume();
    void Over(bool success);
    void Continue();
    void Restart();
    void Clear();

    /// <summary>Once a frame, after everything has moved.</summary>
    void LateFrame();

    /// <summary>The play scene goes.</summary>
    void TearDown();
}
