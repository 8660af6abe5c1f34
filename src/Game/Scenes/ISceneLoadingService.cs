namespace Game;

/// <summary>
/// Adds scenes to each other. One of them is the main scene, which the next main scene replaces; persistent ones stay
/// until they are unloaded by name.
/// </summary>
public interface ISceneLoadingService
{
    /// <summary>Reads a scene ahead of need, beside the frames.</summary>
    void Prepare(string sceneKey);

    /// <summary>Done when the scene is there; fails when it can't be loaded.</summary>
    Task LoadPersistentSceneAsync(string sceneKey);

    Task UnloadPersistentSceneAsync(string sceneKey);

    /// <summary>False while it is still being loaded.</summary>
    bool HasPersistentSceneLoaded(string sceneKey);

    /// <summary>Replaces the main scene in the background. A request that comes while another is under way is refused.</summary>
    /// <param name="completedCallback">Called when the new scene is there and active, before its first frame, while the old one still stands.</param>
    void LoadScene(string key, Action? completedCallback = null);

    void UnloadScene(string key);
}
