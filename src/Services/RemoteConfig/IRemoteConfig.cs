using System.Diagnostics.CodeAnalysis;

namespace Services;

/// <summary>Settings that the publisher changes without a new version of the game. Records are JSON texts.</summary>
public interface IRemoteConfig
{
    /// <summary>Until then every setting has its fallback.</summary>
    bool IsReady { get; }
    event Action? BecameReady;

    /// <summary>How the last fetch went.</summary>
    FetchStatus Status { get; }

    /// <summary>Where the present settings came from.</summary>
    ConfigOrigin Origin { get; }

    /// <summary>Which of the publisher's sets of settings this game gets.</summary>
    string EnvironmentId { get; }

    [return: NotNullIfNotNull(nameof(fallback))]
    string? GetConfigValue(string key, string? fallback);
    bool GetConfigValue(string key, bool fallback);
    int GetConfigValue(string key, int fallback);

    /// <summary>Brings all settings up to date, for a player with these attributes; false when that failed.</summary>
    Task<bool> Fetch(IReadOnlyDictionary<string, object?> player);

    /// <summary>Brings only these settings up to date.</summary>
    Task<bool> Fetch(params string[] keys);
}
