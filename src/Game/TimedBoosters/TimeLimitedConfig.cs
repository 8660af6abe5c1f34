using Newtonsoft.Json;

namespace Game;

/// <summary>From which level timed boosters come, and how many minutes one of them lasts.</summary>
sealed class TimeLimitedConfig
{
    [JsonProperty("enabled")] public bool IsEnabled { get; set; }
    [JsonProperty("unlock_level")] public int UnlockLevel { get; set; } = 5;

    // A time below a minute would take some away.
    [JsonProperty("extra_box_duration")] public int BoxMinutes { get; set => field = value < 1 ? field : value; } = 60;
    [JsonProperty("extra_hole_duration")] public int HoleMinutes { get; set => field = value < 1 ? field : value; } = 60;
}
