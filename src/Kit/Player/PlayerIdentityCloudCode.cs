/*
 * Wraps the server's player functions in typed methods. Each packs its arguments under the names
 * sent to the server and goes through Call, which turns the answer into a response record, or a
 * failure into a record with Error set. Callers therefore test IsSuccess before they use the data.
 */
using Services;

namespace Kit;

/// <summary>The functions on the server that know the players. None of them throws: the answer has the error.</summary>
public static class PlayerIdentityCloudCode
{
    public const string MODULE_NAME = "VireoCore";

    /// <summary>Says which pictures players can have.</summary>
    public static Task<PlayerIdentityAvatarPoolResponse> SetAvatarPoolAsync(IEnumerable<string> avatarIds, string playerId) =>
        Call<PlayerIdentityAvatarPoolResponse>("SetAvatarPool", new() { ["userId"] = playerId, ["ids"] = avatarIds.ToArray() });

    public static Task<PlayerIdentityPlayerTagResponse> GetOrCreatePlayerTagAsync(string userId, string prefix) =>
        Call<PlayerIdentityPlayerTagResponse>("GetOrCreatePlayerTag", new() { ["userId"] = userId, ["prefix"] = prefix });

    /// <summary>
    /// The answer carries the profile as the server reports it, and PlayerIdentityService keeps
    /// those values instead of the ones sent.
    /// </summary>
    public static Task<PlayerIdentityProfileResponse> SetProfileAsync(string userId, string displayName, string avatarId) =>
        Call<PlayerIdentityProfileResponse>("SetProfile", new() { ["userId"] = userId, ["displayName"] = displayName, ["avatarId"] = avatarId });

    public static Task<PlayerIdentityProfileResponse> GetProfileAsync(string userId) =>
        Call<PlayerIdentityProfileResponse>("GetProfile", new() { ["userId"] = userId });

    /// <summary>
    /// A successful answer may still repeat the current name; PlayerIdentityService compares the
    /// two and reports that as a failure.
    /// </summary>
    public static Task<PlayerIdentityProfileResponse> RegerenerateName(string userId) =>
        Call<PlayerIdentityProfileResponse>("RegenerateRandomName", new() { ["userId"] = userId });

    public static Task<PlayerIdentitySearchResultResponse> SearchByPlayerTagAsync(string playerTag) =>
        Call<PlayerIdentitySearchResultResponse>("SearchByPlayerTag", new() { ["playerTag"] = playerTag });

    static async Task<T> Call<T>(string function, Dictionary<string, object?> arguments) where T : PlayerIdentityResponse, new()
    {
        try
        {
            var answer = await Publisher.Functions.Call(function, arguments, MODULE_NAME);
            // A missing answer needs an error text of its own, because a bare new T has an empty
            // Error and would count as success.
            return answer?.ToObject<T>() ?? new T { Error = "Unknown error" };
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, $"{function} failed", TeamType.VireoDeveloper);
            // The new() constraint on T lets a response be built here without any answer from the
            // server.
            return new() { Error = exception.Message };
        }
    }
}
