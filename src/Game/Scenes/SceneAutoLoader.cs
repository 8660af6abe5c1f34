/*
 * On its first frame, asks the scene service for the scene with the authored key, as a persistent
 * or as the main one; Construct has to come before.
 */
namespace Game;

/// <summary>Brings another scene along with its own.</summary>
public sealed class SceneAutoLoader : Component
{
    [Authored] internal string _sceneKey = "";
    [Authored] internal bool _isPersistent;

    ISceneLoadingService _scenes = null!;

    public void Construct(ISceneLoadingService scenes) => _scenes = scenes;

    protected override void OnFirstFrame()
    {
        if (_isPersistent)
            _scenes.LoadPersistentSceneAsync(_sceneKey).Forget();
        else
            _scenes.LoadScene(_sceneKey);
    }
}
