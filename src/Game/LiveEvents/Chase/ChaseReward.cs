namespace Game;

/// <summary>A reward of the chase event, which has names of its own for them.</summary>
public sealed record ChaseReward(string type, int amount)
{
    public const string Gold = "Gold";

    /// <summary>The name for the analytics; null for what they don't count.</summary>
    public static string? ConvertToReportKey(string type) => type switch
    {
        Gold => "hc",
        "Hole" => "hammer",
        "Refresh" => "refresh",
        "Clean" => "clean",
        _ => null,
    };

    /// <summary>Null for what the game doesn't give any more.</summary>
    public RewardData? ConvertToRewardData() => type switch
    {
        Gold => new(ERewardType.kGold, amount),
        "Hole" => new(ERewardType.kPropAddHole, amount),
        "Refresh" => new(ERewardType.kPropRefreshScrews, amount),
        "Clean" => new(ERewardType.kPropCleanScrews, amount),
        "Hammer" => new(ERewardType.kPropRemoveBlock, amount),
        "ChaseDoubleMinutes" => new(ERewardType.kChaseDoubleMinutes, amount),
        _ => RewardData.IsKnown(type) ? new(RewardData.ConvertToRewardType(type), amount) : null,
    };
}
