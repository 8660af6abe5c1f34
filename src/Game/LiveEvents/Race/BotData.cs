using Newtonsoft.Json;

namespace Game;

/// <summary>An opponent in the race that runs.</summary>
public sealed class BotData
{
    /// <summary>Of its settings in the race.</summary>
    [JsonProperty("botIndex")] public int BotIndex { get; init; }

    [JsonProperty("finishLevelNum")] public int FinishLevelNum { get; set; }

    /// <summary>The same before it is rounded, and beyond the end of the race.</summary>
    [JsonProperty("calcLevelNum")] public float CalcLevelNum { get; set; }

    /// <summary>1 to 3 once it has finished.</summary>
    [JsonProperty("raceRankIndex")] public int RaceRankIndex { get; set; }

    // What the player has seen of it.
    [JsonProperty("showLevelNum")] public int ShowLevelNum { get; set; }
    [JsonProperty("showRankIndex")] public int ShowRankIndex { get; set; }

    [JsonProperty("botName")] public string BotName { get; init; } = "";
    [JsonProperty("botAvatar")] public int BotAvatar { get; init; }
    [JsonProperty("levelTargetMultiplier")] public float LevelTargetMultiplier { get; init; }
    [JsonProperty("functionModifier")] public float FunctionModifier { get; init; }
}
