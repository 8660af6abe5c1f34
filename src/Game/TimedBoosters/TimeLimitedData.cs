using Newtonsoft.Json;

namespace Game;

/// <summary>Until when the player has the timed boosters, in Unix seconds. Each has a clock that never goes back.</summary>
sealed class TimeLimitedData
{
    [JsonProperty("startBoxTime")] public long BoxClock { get; set; }
    [JsonProperty("startHoleTime")] public long HoleClock { get; set; }
    [JsonProperty("extraBoxEndTime")] public long BoxEnd { get; set; }
    [JsonProperty("extraHoleEndTime")] public long HoleEnd { get; set; }
}
