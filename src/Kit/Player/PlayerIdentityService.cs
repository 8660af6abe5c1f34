using Services;

namespace Kit;

/// <summary>
/// Who the player is to others: a tag by which friends find them, a name and a picture. The server keeps all three;
/// the kit asks for them at its start. Nobody has them without an account.
/// </summary>
public static class PlayerIdentityService
{
    const string NotInitialized = "Not initialized";

    public static bool IsInitialized => Own.IsInitialized;

    /// <summary>The tag was made in this run.</summary>
    public static bool IsNewPlayer => Own.IsNewPlayer;

    public static string? PlayerTag => Own.PlayerTag;
    public static string? DisplayName => Own.DisplayName;
    public static string? AvatarId => Own.AvatarId;

    static Identity Own => App.Current.State<Identity>();

    /// <summary>Asks the server. It never fails; without an answer the player has no identity in this run.</summary>
    public static async Task InitializeAsync(PlayerIdentityConfig? config)
    {
        if (IsInitialized)
            return;
        if (config == null)
            VireoLogger.LogWarning("[PlayerIdentity] Config was null, using defaults");
        // The server would take all players without an id for the same one.
        if (Publisher.Account.PlayerId is not { Length: > 0 } userId)
        {
            VireoLogger.Log("[PlayerIdentity] Nobody is signed in");
            return;
        }
        try
        {
            await Fetch(Own, userId, (config ?? new()).PlayerTagPrefix);
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, "Failed to initialize Player Identity");
        }
    }

    /// <summary>The server has the last word on the name.</summary>
    public static async Task<(bool IsSuccess, string? Error)> SetProfileAsync(string displayName, string avatarId)
    {
        if (FindUser() is not { } userId)
            return (false, NotInitialized);
        var profile = await PlayerIdentityCloudCode.SetProfileAsync(userId, displayName, avatarId);
        if (!Check(profile, "SetProfile"))
            return (false, profile.Error);
        (Own.DisplayName, Own.AvatarId) = (profile.DisplayName, profile.AvatarId);
        return (true, null);
    }

    /// <summary>Draws another name.</summary>
    public static async Task<(bool IsSuccess, string? Error)> RegenerateNameAsync()
    {
        if (FindUser() is not { } userId)
            return (false, NotInitialized);
        var profile = await PlayerIdentityCloudCode.RegerenerateName(userId);
        if (!Check(profile, "RegenerateName"))
            return (false, profile.Error);
        if (profile.DisplayName == DisplayName)
        {
            VireoLogger.LogError("[PlayerIdentity] RegenerateName failed: Display Name has not changed", TeamType.VireoDeveloper);
            return (false, "Name Not Changed");
        }
        Own.DisplayName = profile.DisplayName;
        return (true, null);
    }

    public static async Task<PlayerIdentitySearchResultResponse> SearchByPlayerTagAsync(string playerTag) =>
        FindUser() == null ? new() { Error = NotInitialized } : await PlayerIdentityCloudCode.SearchByPlayerTagAsync(playerTag);

    static async Task Fetch(Identity own, string userId, string prefix)
    {
        if (!Check(await PlayerIdentityCloudCode.SetAvatarPoolAsync(AvatarListProvider.Instance.GetOrderedAvatarIds(), userId), "SetAvatarPool"))
            return;
        var tag = await PlayerIdentityCloudCode.GetOrCreatePlayerTagAsync(userId, prefix);
        if (!Check(tag, "GetOrCreatePlayerTag"))
            return;
        (own.PlayerTag, own.IsNewPlayer) = (tag.PlayerTag, tag.IsNew);
        var profile = await PlayerIdentityCloudCode.GetProfileAsync(userId);
        if (!Check(profile, "GetProfile"))
            return;
        (own.DisplayName, own.AvatarId, own.IsInitialized) = (profile.DisplayName, profile.AvatarId, true);
        VireoLogger.Log($"[PlayerIdentity] Initialized. Tag: {PlayerTag}, Name: {DisplayName}, Avatar: {AvatarId}");
    }

    static string? FindUser()
    {
        if (IsInitialized)
            return Publisher.Account.PlayerId;
        VireoLogger.LogError($"[PlayerIdentity] {NotInitialized}", TeamType.VireoDeveloper);
        return null;
    }

    static bool Check(PlayerIdentityResponse response, string step)
    {
        if (!response.IsSuccess)
            VireoLogger.LogError($"[PlayerIdentity] {step} failed: {response.Error}", TeamType.VireoDeveloper);
        return response.IsSuccess;
    }

    sealed class Identity
    {
        public bool IsInitialized;
        public bool IsNewPlayer;
        public string? PlayerTag;
        public string? DisplayName;
        public string? AvatarId;
    }
}
