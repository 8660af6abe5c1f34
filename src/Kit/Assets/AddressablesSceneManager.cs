namespace Kit;

/// <summary>Scenes of the content by their names, each at most once. A failure is logged and gives nothing.</summary>
public static class AddressablesSceneManager
{
    static Dictionary<string, SceneLoad> Loads => App.Current.State<Tracked>().Loads;

    /// <param name="isAdditive">Whether the open scenes stay beside it.</param>
    public static async Task<Scene?> LoadSceneAsync(string sceneKey, bool isAdditive = false)
    {
        if (!IsNamed(sceneKey))
            return null;
        if (Loads.TryGetValue(sceneKey, out var earlier) && (!earlier.IsDone || earlier.Scene is { IsLoaded: true }))
        {
            VireoLogger.LogWarning($"Scene {sceneKey} is already loading.");
            return null;
        }
        var load = Loads[sceneKey] = App.Current.Scenes.Load(sceneKey, isAdditive);
        if (await load is { } scene)
            return scene;
        Loads.Remove(sceneKey);
        VireoLogger.LogError($"Failed to load scene '{sceneKey}'");
        return null;
    }

    /// <summary>Takes away a scene that came through here, also one that is still on its way.</summary>
    public static async Task<bool> UnloadSceneAsync(string sceneKey)
    {
        if (!IsNamed(sceneKey))
            return false;
        if (!Loads.Remove(sceneKey, out var load))
        {
            VireoLogger.LogWarning($"Scene {sceneKey} is not tracked.");
            return false;
        }
        if (await load is not { IsLoaded: true } scene)
            return false;
        App.Current.Scenes.Unload(scene);
        return true;
    }

    static bool IsNamed(string sceneKey)
    {
        if (string.IsNullOrEmpty(sceneKey))
            VireoLogger.LogError("Scene key is null or empty.");
        return !string.IsNullOrEmpty(sceneKey);
    }

    sealed class Tracked
    {
        public Dictionary<string, SceneLoad> Loads { get; } = [];
    }
}
