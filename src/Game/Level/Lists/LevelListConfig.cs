using Newtonsoft.Json;

namespace Game;

/// <summary>The levels of one mode, in their order.</summary>
public sealed class LevelListConfig
{
    [JsonProperty("levels")]
    public List<LevelListEntry> Levels { get; set; } = [];
}
