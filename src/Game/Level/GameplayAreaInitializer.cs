namespace Game;

/// <summary>Stands in the play scene and hands its objects and settings to those who run levels there.</summary>
public sealed class GameplayAreaInitializer : Component
{
    [Authored] internal LevelConfig _levelConfig = new();
    [Authored] internal CameraConfig _cameraConfig = new();

    public void Construct(ILevelManager levelMgr, GameplayCameraController cameraManager)
    {
        levelMgr.Init(_levelConfig);
        cameraManager.Init(_cameraConfig);
    }
}
