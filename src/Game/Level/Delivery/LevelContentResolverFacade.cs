namespace Game;

/// <summary>
/// Fetches the boards of main levels and challenges ahead of need, in the background. A level that begins waits a moment
/// for its own one; when that doesn't come, it's played on another.
/// </summary>
public sealed class LevelContentResolverFacade(LevelContentDeliveryConfiguration config, LevelListService levels, ILoaderRegistry loaders)
{
    const string Blocker = "LevelContentResolverFacade";

    readonly LevelContentResolver _areaLevels = new(config, static () => GameData.Instance.CurId, level => levels.GetLevelEntry(level, EGameMode.Area) switch
    {
        null => [],
        { IconAddress.Length: 0 } entry => [entry.AssetAddress],
        var entry => [entry.AssetAddress, entry.IconAddress],
    });

    readonly LevelContentResolver _challenges = new(config, static () => GameData.Instance.GetRecordChallengeId() + 1,
        level => levels.GetLevelEntry(level, EGameMode.Challenges) is { } entry ? [entry.AssetAddress] : []);

    /// <summary>Ends when all that is needed now has come, or couldn't.</summary>
    public Task ResolveAsync() => App.Current.Content.Server.CanBeAsked
        ? Task.WhenAll(_areaLevels.ResolveAsync(), _challenges.ResolveAsync())
        : Task.CompletedTask;

    /// <summary>Ends when the level's own board is on the device, or didn't come in time.</summary>
    /// <param name="isAwaited">The player waits for it, and is told so.</param>
    public async Task BringAsync(int level, EGameMode gameMode, bool isAwaited)
    {
        var (content, board) = (App.Current.Content, levels.GetAssetAddress(level, gameMode));
        if (!content.Has(board) || AddressablesUtility.HasAssetDownloaded(board) || !content.Server.CanBeAsked)
            return;
        if (isAwaited)
            loaders.AddBlocker(Blocker);
        try
        {
            await AddressablesUtility.DownloadAddressWithTimeoutAsync(board, LevelContentResolver.DOWNLOAD_TIMEOUT_SECONDS);
        }
        finally
        {
            if (isAwaited)
                loaders.RemoveBlocker(Blocker);
        }
    }
}
