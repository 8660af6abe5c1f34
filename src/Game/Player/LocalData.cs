using Newtonsoft.Json;

namespace Game;

/// <summary>What the player wears and owns, and the box sale, stored together.</summary>
sealed record LocalData
{
    [JsonProperty("screwSkin")] public string ScrewSkin { get; init; } = "";

    /// <summary>Skins and collectibles, as an <see cref="IdList"/>.</summary>
    [JsonProperty("unlockSkinIdStr")] public string UnlockSkinIdStr { get; init; } = IdList.Empty;

    [JsonProperty("boxPackActiveInfo")] public BoxPackActiveInfo? BoxPackActiveInfo { get; init; }
}
