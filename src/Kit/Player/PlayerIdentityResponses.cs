/*
 * Gives the server's JSON answers their types, which PlayerIdentityCloudCode fills. The base
 * record holds the error and derives success from it, and the sealed records add the data of their
 * calls. Texts start out empty, so a field that the JSON omits doesn't become null.
 */
using Newtonsoft.Json;

namespace Kit;

/// <summary>What the server answers about players. A call that failed gives an answer with nothing but the error.</summary>
public abstract record PlayerIdentityResponse
{
    [JsonProperty("error")] public string? Error { get; init; } = "";

    /// <summary>
    /// Null and empty both mean success, so an answer without an error field succeeds.
    /// </summary>
    [JsonIgnore] public bool IsSuccess => string.IsNullOrEmpty(Error);
}

public sealed record PlayerIdentityAvatarPoolResponse : PlayerIdentityResponse;

public sealed record PlayerIdentityPlayerTagResponse : PlayerIdentityResponse
{
    [JsonProperty("playerTag")] public string PlayerTag { get; init; } = "";

    /// <summary>The player had none before.</summary>
    [JsonProperty("isNew")] public bool IsNew { get; init; }
}

public sealed record PlayerIdentityProfileResponse : PlayerIdentityResponse
{
    [JsonProperty("playerTag")] public string PlayerTag { get; init; } = "";
    [JsonProperty("displayName")] public string DisplayName { get; init; } = "";
    [JsonProperty("avatarId")] public string AvatarId { get; init; } = "";
}

public sealed record PlayerIdentitySearchResultResponse : PlayerIdentityResponse
{
    [JsonProperty("found")] public bool Found { get; init; }
    /// <summary>
    /// Stays null unless the JSON brings a player, so also after a failed call; IsSuccess looks
    /// only at Error and says nothing about this.
    /// </summary>
    [JsonProperty("player")] public PlayerIdentityPlayerProfile? Player { get; init; }
}

public sealed record PlayerIdentityPlayerProfile
{
    [JsonProperty("playerTag")] public string PlayerTag { get; init; } = "";
    [JsonProperty("displayName")] public string DisplayName { get; init; } = "";
    [JsonProperty("avatarId")] public string AvatarId { get; init; } = "";
}
