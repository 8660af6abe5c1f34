using Runtime;

namespace Game;

/// <summary>
/// Keeps the boards of one list on the device: those of the player's level and after, when they are missing, and those
/// of the next bucket when the player comes near it.
/// </summary>
/// <param name="addressesOf">All that belongs to a level.</param>
public sealed class LevelContentResolver(LevelContentDeliveryConfiguration config, Func<int> currentLevel, Func<int, IReadOnlyList<string>> addressesOf)
{
    internal const float DOWNLOAD_TIMEOUT_SECONDS = 20f;

    /// <summary>Ends when everything has come, or has failed; the log tells which.</summary>
    public async Task ResolveAsync()
    {
        try
        {
            var level = currentLevel();
            if (addressesOf(level).Count == 0)
                return;
            var (isMissing, hasNext, isNear) = (IsMissing(level), HasNextBucket(level), IsWithinDownloadRange(level));
            if (!isMissing && (hasNext || !isNear))
            {
                Log.Info($"[LevelContentResolver] No resolve needed. Is level missing = {isMissing}, Has next bucket = {hasNext}, Is within download range {isNear}");
                return;
            }
            Log.Info($"[LevelContentResolver] Resolving level because is {(isMissing ? "missing" : "in download range")}");
            await DownloadFrom(level);
        }
        catch (Exception exception)
        {
            Log.Error($"[LevelContentResolver] Resolve: {exception}");
        }
    }

    bool IsWithinDownloadRange(int level) => level + config.LevelDownloadOffset >= NextBucket(level);

    int NextBucket(int level) => config.InitialLevelBucketSize + config.LevelBucketSize * GetBucketIndex(level);

    int GetBucketIndex(int level) =>
        level < config.InitialLevelBucketSize ? 0 : (level - config.InitialLevelBucketSize) / config.LevelBucketSize + 1;

    // As far as it's fetched from this level: some of it may have failed the last time.
    bool HasNextBucket(int level)
    {
        var first = NextBucket(level);
        return !Enumerable.Range(first, Math.Max(1, level + config.LevelBucketSize - first)).Any(IsMissing);
    }

    bool IsMissing(int level)
    {
        var addresses = addressesOf(level);
        if (addresses.Contains(""))
            Log.Error($"[LevelContentResolver] Level list provider does not have configured level with index: {level}");
        return addresses.Any(address => !AddressablesUtility.HasAssetDownloaded(address));
    }

    // All at once, so that a slow one holds up no other.
    Task DownloadFrom(int level)
    {
        var missing = Enumerable.Range(level, config.LevelBucketSize).SelectMany(addressesOf).Distinct()
            .Where(address => address.Length > 0 && !AddressablesUtility.HasAssetDownloaded(address));
        return Task.WhenAll(missing.Select(address =>
        {
            Log.Info($"[LevelContentResolver] Scheduled download with timeout. Address = {address}");
            return AddressablesUtility.DownloadAddressWithTimeoutAsync(address, DOWNLOAD_TIMEOUT_SECONDS);
        }));
    }
}
