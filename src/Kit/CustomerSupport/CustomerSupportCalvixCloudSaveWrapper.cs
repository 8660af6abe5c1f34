/*
 * Reads the player's cloud values into a dictionary. The public methods differ only in how they
 * name the keys, and hand that step to Fetch as a delegate, so a failed listing is caught there
 * just like a failed load.
 */
using Services;

namespace Kit;

/// <summary>The player's values in the cloud, for those who can do without them: what fails is logged, and gives nothing.</summary>
public static class CustomerSupportCalvixCloudSaveWrapper
{
    public static Task<IReadOnlyDictionary<string, string>> FetchAllAsync() =>
        Fetch(Publisher.PlayerData.ListKeys, "CustomerSupport Calvix FetchAllCloudSave failed");

    public static Task<IReadOnlyDictionary<string, string>> FetchSingleAsync(string key) =>
        Fetch(() => Task.FromResult<IReadOnlyList<string>>([key]), $"CustomerSupport Calvix FetchSingleCloudSave failed for key '{key}'");

    public static Task<IReadOnlyDictionary<string, string>> FetchMultipleAsync(IReadOnlyCollection<string>? keys) =>
        Fetch(() => Task.FromResult<IReadOnlyList<string>>([.. keys ?? []]), $"CustomerSupport Calvix FetchMultipleCloudSave failed for {keys?.Count ?? 0} keys");

    static async Task<IReadOnlyDictionary<string, string>> Fetch(Func<Task<IReadOnlyList<string>>> list, string failure)
    {
        var values = new Dictionary<string, string>();
        try
        {
            // Keys are loaded one after the other, and one without a value is left out.
            foreach (var key in await list())
                if (await Publisher.PlayerData.Load(key) is { } value)
                    values[key] = value;
            return values;
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, failure);
            // Values loaded before the failure are dropped: if the third of five keys throws, the
            // caller gets none, not two.
            return new Dictionary<string, string>();
        }
    }
}
