using Newtonsoft.Json;

namespace Kit;

public sealed record PlayerIdentityConfig
{
    /// <summary>With this the tags of all players of the game begin.</summary>
    [JsonProperty("playerTagPrefix")] public string PlayerTagPrefix { get; init; } = "PKG";
}
