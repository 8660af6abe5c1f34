/*
 * Loads scenes additively in two ways. Persistent ones are tracked by key in a dictionary, from
 * the start of their load until they are unloaded or fail. The main scene is swapped by a single
 * task at a time, which a flag guards.
 */
using Runtime;

namespace Game;

public sealed class SceneLoadingService : ISceneLoadingService
{
    readonly Dictionary<string, SceneLoad> _persistentScenes = [];
    bool _isLoading;

    static SceneSet Scenes => App.Current.Scenes;

    public void Prepare(string sceneKey) => App.Current.Content.LoadInBackground<Template>(ContentSystem.SceneAddress(sceneKey));

    public async Task LoadPersistentSceneAsync(string sceneKey)
    {
        if (_persistentScenes.ContainsKey(sceneKey))
        {
            Log.Warn($"Scene {sceneKey} is already loaded as persistent.");
            return;
        }
        // Stored before the await, so a second request meanwhile finds the key, warns and returns
        // without waiting for the scene.
        var load = _persistentScenes[sceneKey] = Scenes.Load(sceneKey, additive: true);
        if (await load != null)
            return;
        _persistentScenes.Remove(sceneKey);
        throw new InvalidOperationException($"Scene {sceneKey} can't be loaded.", load.Failure);
    }

    public async Task UnloadPersistentSceneAsync(string sceneKey)
    {
        if (!_persistentScenes.Remove(sceneKey, out var load))
        {
            Log.Warn($"Scene {sceneKey} is not currently tracked as a persistent scene.");
            return;
        }
        // A load still under way is awaited first, then its scene is unloaded.
        if (await load is { } scene)
            Scenes.Unload(scene);
    }

    public bool HasPersistentSceneLoaded(string sceneKey) =>
        _persistentScenes.TryGetValue(sceneKey, out var load) && load.Scene is { IsLoaded: true };

    public void LoadScene(string key, Action? completedCallback = null)
    {
        if (_isLoading)
            Log.Warn($"Scene load for {key} requested while another load is in progress.");
        else
            Swap(key, completedCallback).Forget();
    }

    public void UnloadScene(string key)
    {
        if (Scenes.Find(key) is { } scene)
            Scenes.Unload(scene);
    }

    async Task Swap(string key, Action? completedCallback)
    {
        _isLoading = true;
        try
        {
            // Remembered before the load, which makes the new scene the active one.
            var previous = Scenes.Active;
            if (await Scenes.Load(key, additive: true, active: true) == null)
                return;
            App.Current.Journal.Guard(() => completedCallback?.Invoke());
            Scenes.Unload(previous);
        }
        finally
        {
            // Reached after a failed load too; otherwise every later request would be refused.
            _isLoading = false;
        }
    }
}
