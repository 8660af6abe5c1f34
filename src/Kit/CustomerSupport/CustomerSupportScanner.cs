using System.Globalization;
using Newtonsoft.Json;
using Services;

namespace Kit;

/// <summary>Finds the gifts that wait among the player's data, and looks whether this game can give them.</summary>
sealed class CustomerSupportScanner(CustomerSupportClaimedKeysRepository claimedKeys)
{
    /// <summary>Stands in the place of a gift that was taken.</summary>
    const string CLAIMED_MARKER = "__claimed__";

    static string Prefix => QvoOverrides.CustomerSupportPrefix;

    /// <summary>The oldest first.</summary>
    public async Task<IReadOnlyList<CustomerSupportTask>> Scan(CancellationToken token)
    {
        await WaitForSignIn(token);
        var tasks = new List<CustomerSupportTask>();
        foreach (var key in await CollectKeys())
        {
            if (!key.StartsWith(Prefix, StringComparison.Ordinal))
                continue;
            token.ThrowIfCancellationRequested();
            var value = claimedKeys.IsClaimed(key) ? CLAIMED_MARKER : await LoadValue(key);
            if (string.IsNullOrEmpty(value))
                continue;
            if (value == CLAIMED_MARKER)
                DeleteKey(key).Forget();
            else if (CreateTask(key, value) is { } task)
                tasks.Add(task);
        }
        token.ThrowIfCancellationRequested();
        return [.. tasks.OrderBy(task => task.Timestamp)];
    }

    /// <summary>A gift that was taken isn't needed any more. One that stays is known as taken.</summary>
    public static async Task DeleteKey(string key)
    {
        try
        {
            await Publisher.PlayerData.Delete(key);
        }
        catch (ServiceException exception)
        {
            VireoLogger.LogWarning($"Failed to delete key from Cloud Save: {key}: {exception.Message}");
        }
    }

    // Who never signs in may still have gifts that the device knows of.
    static async Task WaitForSignIn(CancellationToken token)
    {
        var end = App.Current.Clock.RealNow + QvoOverrides.CustomerSupportAuthMaxWaitMs / 1000f;
        while (!Publisher.Account.IsSignedIn && App.Current.Clock.RealNow < end)
            await Frames.RealSeconds(QvoOverrides.CustomerSupportAuthPollIntervalMs / 1000f, token);
    }

    async Task<IEnumerable<string>> CollectKeys()
    {
        var keys = Publisher.Account.PlayerId is { Length: > 0 } player ? await CustomerSupportCloudCodeService.ScanKeysAsync(player) : [];
        if (keys.Count == 0)
            keys = [.. await ListKeys(), .. Publisher.PlayerData.Known.Keys];
        // The server counts as taken what it has given without this device hearing of it.
        return claimedKeys.OpenKeys.Concat(keys).Distinct().ToArray();
    }

    static async Task<IReadOnlyList<string>> ListKeys()
    {
        try
        {
            return await Publisher.PlayerData.ListKeys();
        }
        catch (ServiceException)
        {
            return [];
        }
    }

    static async Task<string?> LoadValue(string key)
    {
        try
        {
            if (await Publisher.PlayerData.Load(key) is { } value)
                return value;
        }
        catch (ServiceException)
        {
            // The device may know it.
        }
        return Publisher.PlayerData.Known.GetValueOrDefault(key);
    }

    static CustomerSupportTask? CreateTask(string key, string value)
    {
        if (!long.TryParse(key.AsSpan(Prefix.Length), CultureInfo.InvariantCulture, out var timestamp))
            return null;
        try
        {
            if (StoredJson.Read<CustomerSupportPayload>(value, out _) is not { } payload)
                return null;
            var rewards = payload.Rewards.Values.Select(ToReward).ToArray();
            var unsound = Array.FindAll(rewards, static reward => !reward.CanBeGiven);
            foreach (var reward in unsound)
                VireoLogger.LogError($"[CustomerSupport] The reward '{reward.RewardType}' of '{key}' can't be given", TeamType.RemoteConfigTeamOrGameDeveloper);
            // One without an amount that can be read, or with nothing that the game knows, stays where it is: the support may still mend it.
            var isMistaken = unsound.Any(static reward => reward.TryGetRewardAction(out _));
            if (!isMistaken && (unsound.Length < rewards.Length || rewards.Length == 0))
                return new(key, timestamp, [.. rewards.Except(unsound)], unsound);
        }
        catch (JsonException exception)
        {
            VireoLogger.LogError($"[CustomerSupport] '{key}' can't be read: {exception.Message}");
        }
        return null;
    }

    static RewardModel ToReward(ConfigReward reward) =>
        new(string.IsNullOrEmpty(reward.IconId) ? reward with { IconId = reward.RewardType } : reward);
}
