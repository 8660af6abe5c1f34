using Newtonsoft.Json;

namespace Game;

/// <summary>What the player has done in one themed event.</summary>
/// <param name="Date">The day to which the tries belong; empty before the first one.</param>
/// <param name="ChallengeCount">Tries of that day that weren't won.</param>
/// <param name="CompleteCount">Levels won. The next one has this index.</param>
/// <param name="FailNum">Failures at the next level.</param>
/// <param name="RvCount">Videos watched to open a collection.</param>
public sealed record GroupData(
    [property: JsonProperty("gp")] int Gp,
    [property: JsonProperty("date")] string Date = "",
    [property: JsonProperty("challengeCount")] int ChallengeCount = 0,
    [property: JsonProperty("completeCount")] int CompleteCount = 0,
    [property: JsonProperty("failNum")] int FailNum = 0,
    [property: JsonProperty("rvCount")] int RvCount = 0,
    [property: JsonProperty("isPurchased")] bool IsPurchased = false);
