using Newtonsoft.Json;

namespace Game;

/// <summary>The changes of one play mode.</summary>
public sealed record DynamicDifficultyConfigEntry
{
    [JsonProperty("colorModifiers")] public List<EColorModifierType>? ColorModifiers { get; init; }

    /// <summary>The level has no hard boxes at all.</summary>
    [JsonProperty("isHardBoxDisabled")] public bool IsHardBoxDisabled { get; init; }

    [JsonProperty("hardBoxModifier")] public List<HardBoxModifierConfig>? HardBoxModifiers { get; init; }
}
