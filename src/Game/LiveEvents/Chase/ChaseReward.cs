namespace Game;

/// <summary>A reward of the chase event, which has names of its own for them.</summary>
public sealed record ChaseReward(string type, int amount)
{
    public const string Gold = "Gold";

    /// <summary>The name for the analytics; null for what they don't count.</summary>
    public string? ConvertToReportKey() => !RewardData.IsKnown(type) ? null : ConvertToRewardData()?.type switch
    {
        ERewardType.kGold => "hc",
        ERewardType.kPropAddHole => "hammer",
        ERewardType.kPropRefreshScrews => "refresh",
        ERewardType.kPropCleanScrews => "clean",
        _ => null,
    };

    /// <summary>Null for what the game doesn't give.</summary>
    public RewardData? ConvertToRewardData() => type switch
    {
        "Hammer" => new(ERewardType.kPropRemoveBlock, amount),
        // Older settings have them; a game with coins has no use for tickets.
        "RVTicket" or "ReviveTicket" => null,
        "ChaseDoubleMinutes" => new(ERewardType.kChaseDoubleMinutes, amount),
        _ => RewardData.Find(type, amount),
    };
}
