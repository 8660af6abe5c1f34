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
        "Hammer" => new(ERewardType.kPropRemoveBlock, Amount),
        "ChaseDoubleMinutes" => new(ERewardType.kChaseDoubleMinutes, Amount),
        VideoTicket => HasGold ? null : new(ERewardType.kPropAdRooll, Amount),
        ReviveTicket => HasGold ? null : new(ERewardType.kPropReviveRoll, Amount),
        _ => RewardData.Find(Type, Amount) is { } reward && (HasGold || reward.type != ERewardType.kGold) ? reward : null,
    };

    /// <summary>Adds the worth of tickets, which can't be given in a game with coins, unless there are coins already.</summary>
    public static IReadOnlyList<PlaceReward> FillGoldReward(IReadOnlyList<PlaceReward> rewards)
    {
        var worth = VideoTicketInGold * Sum(VideoTicket) + ReviveTicketInGold * Sum(ReviveTicket);
        return HasGold && worth > 0 && Sum(Gold) <= 0 ? [.. rewards, new(Gold, worth)] : rewards;

        int Sum(string type) => rewards.Where(reward => reward.Type == type).Sum(static reward => reward.Amount);
    }
}
