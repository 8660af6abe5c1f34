using Newtonsoft.Json;

namespace Game;

/// <summary>A sale of open boxes, for a while. Moments are ticks of the local clock.</summary>
/// <param name="UseLevel">The level in which the last purchase was made; it holds there, until it expires.</param>
public sealed record BoxPackActiveInfo(
    [property: JsonProperty("availableCount")] int AvailableCount,
    [property: JsonProperty("startDateTicks")] long StartDateTicks,
    [property: JsonProperty("endDateTicks")] long EndDateTicks,
    [property: JsonProperty("nextDateTicks")] long NextDateTicks,
    [property: JsonProperty("useLevel")] int UseLevel,
    [property: JsonProperty("expirationTime")] long ExpirationTime);
