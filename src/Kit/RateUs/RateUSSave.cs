using Newtonsoft.Json;

namespace Kit;

public sealed class RateUSSave : ISave
{
    /// <summary>Nobody asks again.</summary>
    [JsonProperty("hasRated")] public bool HasRated { get; set; }

    [JsonProperty("cooldownUntil")] public DateTime CooldownUntil { get; set; }

    /// <summary>Levels in which the player might have been asked since the window last came.</summary>
    [JsonProperty("passedLevelsSincePopup")] public int PassedLevelsSincePopup { get; set; }

    [JsonProperty("hasShownPopup")] public bool HasShownPopup { get; set; }
}
