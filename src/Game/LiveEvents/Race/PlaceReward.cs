using Newtonsoft.Json;

namespace Game;

/// <summary>One thing in the box of a place.</summary>
/// <param name="Type">One of a few names of its own.</param>
public sealed record PlaceReward([property: JsonProperty("type")] string Type, [property: JsonProperty("amount")] int Amount)
{
    const string Gold = "Gold", VideoTicket = "RVTicket", ReviveTicket = "ReviveTicket";
    const int VideoTicketInGold = 100, ReviveTicketInGold = 150;

    static bool HasGold => GameData.Instance.IsGoldEnabled;

    /// <summary>Null for an unknown name, and for a currency that the game doesn't have.</summary>
    public RewardData? ConvertToData() => Type switch
    {
        "Hole" => new(ERewardType.kPropAddHole, Amount),
        "Hammer" => new(ERewardType.kPropRemoveBlock, Amount),
        "Clean" => new(ERewardType.kPropCleanScrews, Amount),
        "Refresh" => new(ERewardType.kPropRefreshScrews, Amount),
        Gold when HasGold => new(ERewardType.kGold, Amount),
        VideoTicket when !HasGold => new(ERewardType.kPropAdRooll, Amount),
        ReviveTicket when !HasGold => new(ERewardType.kPropReviveRoll, Amount),
        "ChaseDoubleMinutes" => new(ERewardType.kChaseDoubleMinutes, Amount),
        _ => RewardData.IsKnown(Type) ? new(RewardData.ConvertToRewardType(Type), Amount) : null,
    };

    /// <summary>Adds the worth of tickets, which can't be given in a game with coins, unless there are coins already.</summary>
    public static IReadOnlyList<PlaceReward> FillGoldReward(IReadOnlyList<PlaceReward> rewards)
    {
        var worth = VideoTicketInGold * Sum(VideoTicket) + ReviveTicketInGold * Sum(ReviveTicket);
        return HasGold && worth > 0 && Sum(Gold) <= 0 ? [.. rewards, new(Gold, worth)] : rewards;

        int Sum(string type) => rewards.Where(reward => reward.Type == type).Sum(static reward => reward.Amount);
    }
}
