using Newtonsoft.Json;

namespace Kit;

/// <summary>What the settings of every event have in common; each feature derives its own from it.</summary>
public record BaseConfigEvent
{
    [JsonProperty("base")] public ConfigBase? Base { get; init; } = new();
}
