/*
 * Loads prefabs through AddressablesService and shares its tracked assets. Only LoadPrefabAsync
 * can bring one; LoadPrefab warns and returns null for every path.
 */
namespace Kit;

/// <summary>Templates that may have to be downloaded first.</summary>
public sealed class AddressablePrefabProvider : IPrefabProvider
{
    public T? LoadPrefab<T>(string path) where T : Asset
    {
        VireoLogger.LogWarning($"Synchronous prefab loading requested for {path}. Consider using LoadPrefabAsync for optimal usage.");
        return null;
    }

    public async Task<T?> LoadPrefabAsync<T>(string path, string? backupPath = null) where T : Asset
    {
        var prefab = await AddressablesService.LoadAssetAsync<T>(path, backupPath);
        // By now the backup path, if a different one was given, has been tried too.
        if (prefab == null)
            VireoLogger.LogError($"Failed to load prefab '{path}'");
        return prefab;
    }
}
