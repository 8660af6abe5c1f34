namespace Runtime;

/// <summary>Knows the camera that shows the game, for those who have to switch it off while a scene loads.</summary>
public sealed class CameraGroup : SingletonSceneBehavior<CameraGroup>
{
    [Authored] internal Camera? _gameCamera;

    public Camera? GameCamera => _gameCamera.OrNull();
}
