using Newtonsoft.Json;

namespace Game;

/// <summary>Where the milestones along the main levels lie, and what waits there.</summary>
public sealed record ProgressBarConfig
{
    /// <summary>The group of players for whom they were planned.</summary>
    [JsonProperty("SegmentId")] public string SegmentId { get; init; } = "segment_001";

    [JsonProperty("enabled")] public bool IsEnabled { get; init; }

    /// <summary>The level at which the way to the first milestone begins.</summary>
    [JsonProperty("min_level")] public int MinLevel { get; init; } = 5;

    /// <summary>In the order of their numbers. One that promises what the game can't give is left out.</summary>
    [JsonProperty("milestones")] public IReadOnlyList<ProgressMilestoneConfig> Milestones
    {
        get;
        init => field = [.. value.Where(static milestone => milestone.HasReward).OrderBy(static milestone => milestone.Number)];
    } = [];

    [JsonProperty("end_of_content")] public ProgressEndOfContent EndOfContent { get; init; } = new();
}

public sealed record ProgressMilestoneConfig
{
    [JsonProperty("milestone")] public int Number { get; init; }

    /// <summary>Reached when this is the player's next level.</summary>
    [JsonProperty("target_level")] public int TargetLevel { get; init; }

    [JsonProperty("reward")] public ProgressReward? Reward { get; init; }

    [JsonIgnore] public bool HasReward => Reward is { IsSound: true };
}

/// <summary>The milestones after the planned ones: always as far from each other, with rewards by chance.</summary>
public sealed record ProgressEndOfContent
{
    // An array, which the settings replace; other lists they would add to.
    static readonly ProgressReward[] s_coins = [new("coins", 50, 5)];

    [JsonProperty("start_level")] public int StartLevel { get; init; } = 100;
    [JsonProperty("level_interval")] public int LevelInterval { get; init => field = Math.Max(1, value); } = 15;

    /// <summary>There is always something to draw.</summary>
    [JsonProperty("rewards")] public IReadOnlyList<ProgressReward> Rewards
    {
        get;
        init => field = value.Where(static reward => reward.IsSound).ToArray() is { Length: > 0 } sound ? sound : s_coins;
    } = s_coins;
}

/// <param name="Type">Its key, as all rewards have one.</param>
/// <param name="Weight">How often it's drawn, beside the others.</param>
public sealed record ProgressReward(
    [property: JsonProperty("type")] string Type, [property: JsonProperty("amount")] int Amount, [property: JsonProperty("weight")] int Weight)
{
    /// <summary>The game can give it.</summary>
    [JsonIgnore] public bool IsSound => Amount > 0 && RewardData.IsKnown(Type);

    public RewardModel ToModel() => new(Type, Amount);

    public RewardData ConvertToRewardData() => new(RewardData.ConvertToRewardType(Type), Amount);
}
