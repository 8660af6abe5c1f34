using Newtonsoft.Json;

namespace Game;

/// <summary>A season of races as it is stored. Times are in Unix milliseconds.</summary>
public sealed class SeasonData
{
    /// <summary>The settings with which it began: they hold to its end.</summary>
    [JsonProperty("eventConfig")] public LevelRaceEventConfig EventConfig { get; set; } = new();

    // The player's wins and place in the race that runs, and what of them they have seen.
    [JsonProperty("finishLevelNum")] public int FinishLevelNum { get; set; }
    [JsonProperty("showLevelNum")] public int ShowLevelNum { get; set; }
    [JsonProperty("showRankIndex")] public int ShowRankIndex { get; set; }

    [JsonProperty("botDataList")] public List<BotData> BotDataList { get; set; } = [];

    /// <summary>The player has been invited once.</summary>
    [JsonProperty("isEventOpened")] public bool IsEventOpened { get; set; }

    [JsonProperty("raceIndex")] public int RaceIndex { get; set; }
    [JsonProperty("raceBeginTime")] public long RaceBeginTime { get; set; }
    [JsonProperty("isRaceBegan")] public bool IsRaceBegan { get; set; }
    [JsonProperty("isRaceEnded")] public bool IsRaceEnded { get; set; }

    /// <summary>1 to 3 once the player has finished among the first.</summary>
    [JsonProperty("raceRankIndex")] public int RaceRankIndex { get; set; }

    [JsonProperty("isRaceRewarded")] public bool IsRaceRewarded { get; set; }

    /// <summary>Levels played since the last race.</summary>
    [JsonProperty("finishRaceCooldownNum")] public int FinishRaceCooldownNum { get; set; }

    // Since the rockets were last seen.
    [JsonProperty("popupLevelNum")] public int PopupLevelNum { get; set; }
    [JsonProperty("popupTimestamp")] public long PopupTimestamp { get; set; }

    /// <summary>When the opponents last went on.</summary>
    [JsonProperty("rankUpdateTimestamp")] public long RankUpdateTimestamp { get; set; }
}
