namespace Kit;

/// <summary>Templates that came with the program, at once. Nobody has to ask first whether there is one.</summary>
public sealed class ResourcesPrefabProvider : IPrefabProvider
{
    public T? LoadPrefab<T>(string path) where T : Asset =>
        App.Current.Content.Has(path) ? App.Current.Content.Load<T>(path) : null;

    public Task<T?> LoadPrefabAsync<T>(string path, string? backupPath = null) where T : Asset => Task.FromResult(LoadPrefab<T>(path));
}
