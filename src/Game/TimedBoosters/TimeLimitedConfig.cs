using Newtonsoft.Json;

namespace Game;

/// <summary>From which level timed boosters come, and how many minutes one of them lasts.</summary>
sealed class TimeLimitedConfig
{
    [JsonProperty("enabled")] public bool IsEnabled { get; set; }
    [JsonProperty("unlock_level")] public int UnlockLevel { get; set; } = 5;
    [JsonProperty("extra_box_duration")] public int BoxMinutes { get; set; } = 60;
    [JsonProperty("extra_hole_duration")] public int HoleMinutes { get; set; } = 60;
}
