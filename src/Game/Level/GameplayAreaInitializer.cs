namespace Game;

/// <summary>Stands in the play scene and hands its objects and settings to those who run levels there.</summary>
public sealed class GameplayAreaInitializer : Component
{
    [Authored] internal LevelConfig _levelConfig = new();
    [Authored] internal CameraConfig _cameraConfig = new();

    ILevelManager? _levels;
    GameplayContext? _context;

    public void Construct(ILevelManager levelMgr, GameplayCameraController cameraManager, GameplayContext context)
    {
        (_levels, _context) = (levelMgr, context);
        levelMgr.Init(_levelConfig);
        cameraManager.Init(_cameraConfig);
    }

    // Another scene may have taken over by now.
    protected override void OnDestroyed()
    {
        if (_context?.LevelConfig == _levelConfig)
            _levels!.TearDown();
    }
}
