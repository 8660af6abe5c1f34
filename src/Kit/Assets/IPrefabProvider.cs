namespace Kit;

/// <summary>Brings templates by their path, wherever they lie. A missing one gives null.</summary>
public interface IPrefabProvider
{
    T? LoadPrefab<T>(string path) where T : Asset;

    /// <param name="backupPath">Taken when there is nothing at the path.</param>
    Task<T?> LoadPrefabAsync<T>(string path, string? backupPath = null) where T : Asset;
}
