using Newtonsoft.Json;

namespace Kit;

/// <summary>The pictures that a chest is made of, by their names in the game's list.</summary>
public sealed record SpritesForChestAnimation
{
    /// <summary>Behind the rewards: the open chest.</summary>
    [JsonProperty("main")] public string Main { get; init; } = "chest-gold-open";

    /// <summary>Covers the others until the chest is opened.</summary>
    [JsonProperty("lid")] public string Lid { get; init; } = "chest-gold";

    /// <summary>Before the rewards, which come out from behind it.</summary>
    [JsonProperty("upper")] public string Upper { get; init; } = "chest-gold-front";
}
