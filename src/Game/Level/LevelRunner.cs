namespace Game;

/// <summary>Stands in the play scene and keeps the level manager in step with it.</summary>
public sealed class LevelRunner : Component
{
    ILevelManager? _levels;

    public void Construct(ILevelManager levels) => _levels = levels;

    protected override void OnLateFrame() => _levels?.LateFrame();
}
