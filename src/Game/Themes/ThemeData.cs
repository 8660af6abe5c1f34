using Newtonsoft.Json;

namespace Game;

/// <summary>The player's saved themed events.</summary>
/// <param name="Rewards">The ids of the rewards that were given.</param>
public sealed record ThemeData(
    [property: JsonProperty("groups")] IReadOnlyList<GroupData> Groups,
    [property: JsonProperty("rewards")] IReadOnlyList<int> Rewards);
