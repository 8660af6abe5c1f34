using Newtonsoft.Json;

namespace Game;

/// <summary>A season of races against others, as the studio sets it. It has no fixed beginning: it runs for everybody until its end.</summary>
public sealed record LevelRaceEventConfig
{
    [JsonProperty("enabled")] public bool Enabled { get; init; }
    [JsonProperty("raceEventId")] public string RaceEventId { get; init; } = "";

    /// <summary>Of the window that invites the player.</summary>
    [JsonProperty("raceTitle")] public string RaceTitle { get; init; } = "";

    /// <summary>A lone X in it stands for the levels that win a race.</summary>
    [JsonProperty("raceDescription")] public string RaceDescription { get; init; } = "";

    /// <summary>The same for the window with the rockets.</summary>
    [JsonProperty("raceScreenDescription")] public string RaceScreenDescription { get; init; } = "";

    /// <summary>Only names the season in reports.</summary>
    [JsonProperty("startDate")] public string StartDate { get; init; } = "";

    [JsonProperty("endDate")] public DateTimeOffset EndDate { get; init; }

    /// <summary>The main level from which players take part.</summary>
    [JsonProperty("minLevelActive")] public int MinLevelActive { get; init; } = 3;

    /// <summary>In minutes: then the rockets show themselves again in the lobby.</summary>
    [JsonProperty("popUpCooldown")] public int PopUpCooldown { get; init; } = 10;

    /// <summary>They also do after so many wins.</summary>
    [JsonProperty("popUpEveryLevels")] public int PopUpEveryLevels { get; init; } = 5;

    /// <summary>The levels to be played between two races.</summary>
    [JsonProperty("raceCooldown")] public int RaceCooldown { get; init; }

    /// <summary>Of these, only those that were won count.</summary>
    [JsonProperty("cooldownWinsOnly")] public bool CooldownWinsOnly { get; init; }

    /// <summary>A race goes on until its three places are taken, though the player has long had their reward.</summary>
    [JsonProperty("waitForBotsToFinish")] public bool WaitForBotsToFinish { get; init; }

    [JsonProperty("races")] public IReadOnlyList<LevelRaceConfig> Races { get; init; } = [];

    /// <summary>Tickets are paid in coins where the game has coins.</summary>
    public LevelRaceEventConfig FillGoldRewards() => this with { Races = [.. Races.Select(static race => race.FillGoldRewards())] };
}
