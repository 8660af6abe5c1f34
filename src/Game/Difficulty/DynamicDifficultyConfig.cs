/*
 * Maps a play mode to the colour and hard box changes for a level. DynamicDifficultyProcessor
 * reads the record from the remote settings, with BuiltIn as the fallback, then asks Of for the
 * current mode's entry and applies it. An entry may be null, and the processor then logs an error
 * and leaves the level as it is.
 */
using Newtonsoft.Json;

namespace Game;

/// <summary>What each play mode does to the boxes of a level.</summary>
public sealed record DynamicDifficultyConfig
{
    [JsonProperty("easyConfig")] public DynamicDifficultyConfigEntry? Easy { get; init; }
    [JsonProperty("normalConfig")] public DynamicDifficultyConfigEntry? Normal { get; init; }
    [JsonProperty("hardConfig")] public DynamicDifficultyConfigEntry? Hard { get; init; }
    [JsonProperty("superHardConfig")] public DynamicDifficultyConfigEntry? SuperHard { get; init; }
    [JsonProperty("extraHardConfig")] public DynamicDifficultyConfigEntry? ExtraHard { get; init; }

    /// <summary>Holds unless the studio sends another one.</summary>
    public static DynamicDifficultyConfig BuiltIn { get; } = new()
    {
        Easy = new() { ColorModifiers = [EColorModifierType.RemoveColor], IsHardBoxDisabled = true },
        Normal = new(),
        Hard = new() { HardBoxModifiers = [new(0.5f, 1)] },
        SuperHard = new() { ColorModifiers = [EColorModifierType.AddColor], HardBoxModifiers = [new(0.5f, 2)] },
        ExtraHard = new() { ColorModifiers = [EColorModifierType.AddColor], HardBoxModifiers = [new(0.3f, 2, true), new(0.7f, 2)] },
    };

    /// <summary>
    /// A mode without an arm of its own gets Normal. The processor deals with kEasyTransition
    /// before it calls this, so that mode doesn't end up here.
    /// </summary>
    public DynamicDifficultyConfigEntry? Of(EGamePlayMode mode) => mode switch
    {
        EGamePlayMode.kEasy => Easy,
        EGamePlayMode.kHard => Hard,
        EGamePlayMode.kSuperHard => SuperHard,
        EGamePlayMode.kExtraHard => ExtraHard,
        _ => Normal,
    };
}
