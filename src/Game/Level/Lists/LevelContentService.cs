namespace Game;

/// <summary>Brings the boards that the level list names.</summary>
public sealed class LevelContentService(LevelListService levels)
{
    AssetLoad<Template>? _board;

    /// <summary>The template of a level's board, until the next one is asked for; null when there is none.</summary>
    public async Task<SceneObject?> GetAssetAsync(int level, EGameMode mode)
    {
        if (levels.GetLevelEntry(level, mode) is not { } entry)
            return null;
        var previous = _board;
        _board = App.Current.Content.LoadInBackground<Template>(entry.AssetAddress);
        var template = await _board;
        previous?.Release();
        return template?.Root;
    }
}
