using Newtonsoft.Json;

namespace Runtime;

/// <summary>What the player set on this device; the volumes run from 0 to 1.</summary>
public sealed record LocalPreferenceData
{
    [JsonProperty("viberate")] public bool Vibrates { get; init; } = true;
    [JsonProperty("bgSound")] public double MusicVolume { get; init; } = 1;
    [JsonProperty("fxSound")] public double EffectVolume { get; init; } = 1;
}
