using Newtonsoft.Json;

namespace Game;

/// <summary>How a main level went.</summary>
/// <param name="Score">1 when it was won at the first attempt.</param>
/// <param name="FailNum">Failures since the last win.</param>
/// <param name="Difficulty">The play mode of the first attempt.</param>
public sealed record LevelInfo(
    [property: JsonProperty("levelId")] int LevelId,
    [property: JsonProperty("score")] int Score,
    [property: JsonProperty("failNum")] int FailNum,
    [property: JsonProperty("difficulty")] int Difficulty);
