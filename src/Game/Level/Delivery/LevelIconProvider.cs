namespace Game;

/// <summary>
/// Brings the pictures of main levels, five neighbours at a time. A level whose picture isn't on the device wears that of
/// the one that would be played in its place.
/// </summary>
public sealed class LevelIconProvider(LevelListService levels, LevelFallbackSelector fallbacks) : ILevelContentService<Sprite>
{
    const int BATCH_SIZE = 5;

    readonly LevelAssetCache<Sprite> _icons = new(before: BATCH_SIZE, after: BATCH_SIZE + 1);

    /// <summary>Challenges have none.</summary>
    public async Task<Sprite?> GetAssetAsync(int levelValue, EGameMode gameMode)
    {
        if (gameMode == EGameMode.Challenges)
            return null;
        _icons.Release(levelValue, gameMode);
        var first = (levelValue - 1) / BATCH_SIZE * BATCH_SIZE + 1;
        var icons = await Task.WhenAll(Enumerable.Range(first, BATCH_SIZE).Select(level => _icons.Get(AddressFor(level), level, gameMode)));
        return icons[levelValue - first];
    }

    string AddressFor(int level)
    {
        var own = levels.GetIconAddress(level, EGameMode.Area);
        return AddressablesUtility.HasAssetDownloaded(own) ? own : levels.GetIconAddress(fallbacks.GetFallback(level), EGameMode.Area);
    }
}
