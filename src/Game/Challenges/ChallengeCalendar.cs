using Newtonsoft.Json;

namespace Game;

/// <summary>The month of challenges as it is saved.</summary>
public sealed record ChallengeCalendar
{
    [JsonProperty("year")] public int Year { get; init; }
    [JsonProperty("month")] public int Month { get; init; }

    /// <summary>The day of the month that was last today.</summary>
    [JsonProperty("day")] public int Day { get; init; }

    /// <summary>The days of the month.</summary>
    [JsonProperty("max")] public int Max { get; init; }

    /// <summary>The challenge of each day from the first on; 0 where none was begun.</summary>
    [JsonProperty("levels")] public int[] Levels { get; init; } = [];

    /// <summary>The won days, in the order in which they were won.</summary>
    [JsonProperty("days")] public int[] Days { get; init; } = [];

    /// <summary>The day of each challenge that was lost.</summary>
    [JsonProperty("fails")] public int[] Fails { get; init; } = [];

    /// <summary>A bit for each reward that was taken.</summary>
    [JsonProperty("reward")] public int Reward { get; init; }
}
