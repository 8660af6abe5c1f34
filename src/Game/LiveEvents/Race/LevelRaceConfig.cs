using Newtonsoft.Json;

namespace Game;

/// <summary>One race: who wins so many main levels first gets the best of three rewards.</summary>
public sealed record LevelRaceConfig
{
    /// <summary>The wins that it takes.</summary>
    [JsonProperty("levelTarget")] public int LevelTarget { get; init; }

    /// <summary>In hours: by then an opponent with an effort of 1 has finished.</summary>
    [JsonProperty("timeLimit")] public float TimeLimit { get; init; }

    [JsonProperty("firstPlaceReward")] public IReadOnlyList<PlaceReward> FirstPlaceReward { get; init; } = [];
    [JsonProperty("secondPlaceReward")] public IReadOnlyList<PlaceReward> SecondPlaceReward { get; init; } = [];
    [JsonProperty("thirdPlaceReward")] public IReadOnlyList<PlaceReward> ThirdPlaceReward { get; init; } = [];

    /// <summary>In minutes: how long the opponents may rest while nobody looks.</summary>
    [JsonProperty("raceMaximumIdleTime")] public float RaceMaximumIdleTime { get; init; }

    [JsonProperty("bots")] public IReadOnlyList<Bot> Bots { get; init; } = [];

    /// <summary>It takes wins, and the opponents take their time.</summary>
    [JsonIgnore] public bool IsSound => LevelTarget > 0 && TimeLimit > 0;

    /// <param name="place">From 1; nothing waits for those behind the third.</param>
    public IReadOnlyList<PlaceReward> RewardsOf(int place) => place switch
    {
        1 => FirstPlaceReward,
        2 => SecondPlaceReward,
        3 => ThirdPlaceReward,
        _ => [],
    };

    /// <summary>Puts the levels that win the race where the text has a lone X.</summary>
    public string FormatDescription(string description) => description.Replace(" X ", FormattableString.Invariant($" {LevelTarget} "), StringComparison.Ordinal);

    internal LevelRaceConfig FillGoldRewards() => this with
    {
        FirstPlaceReward = PlaceReward.FillGoldReward(FirstPlaceReward),
        SecondPlaceReward = PlaceReward.FillGoldReward(SecondPlaceReward),
        ThirdPlaceReward = PlaceReward.FillGoldReward(ThirdPlaceReward),
    };

    /// <summary>Takes the rewards of a newer version of this race, where it has some.</summary>
    internal LevelRaceConfig WithRewardsOf(LevelRaceConfig newer) => this with
    {
        FirstPlaceReward = newer.FirstPlaceReward is { Count: > 0 } first ? first : FirstPlaceReward,
        SecondPlaceReward = newer.SecondPlaceReward is { Count: > 0 } second ? second : SecondPlaceReward,
        ThirdPlaceReward = newer.ThirdPlaceReward is { Count: > 0 } third ? third : ThirdPlaceReward,
    };
}
