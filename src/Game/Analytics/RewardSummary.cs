/*
 * Adds up a list of rewards once, in the constructor, and answers from the sums. Amounts are kept
 * by type, while skins and pets are kept as names, because their number is an id. ItemType is
 * worked out from the list itself; the other answers, with OfferItems as the fullest, read what
 * was gathered.
 */
using Runtime;

namespace Game;

/// <summary>What a list of rewards comes to, in the words of the analytics.</summary>
sealed class RewardSummary
{
    /// <summary>
    /// Pairs each JSON key with the type whose sum it shows. The boosters come from PropTerms, so
    /// one added there appears here too; names must differ, or a later row would overwrite an
    /// earlier one.
    /// </summary>
    static readonly (string Name, ERewardType Type)[] s_items =
    [
        ("hc", ERewardType.kGold),
        ("soft_A", ERewardType.kPropAdRooll),
        ("soft_B", ERewardType.kPropReviveRoll),
        .. PropTerms.Boosters.Select(static booster => (booster.ReportName, booster.Reward)),
        ("boxes_sale", ERewardType.kBoxesSale),
        ("booster_extra_hole", ERewardType.kExtraHole),
        ("box", ERewardType.kExtraBox),
        ("xray", ERewardType.kXRay),
        ("liveops_currency", ERewardType.kChaseCollect),
    ];

    readonly Dictionary<ERewardType, int> _amounts = [];
    readonly List<string> _skins = [];
    readonly List<string> _pets = [];

    public RewardSummary(IReadOnlyList<RewardData> rewards)
    {
        // Gold of 50 and gold of 100 make one entry of 150. A skin with 7 adds no amount: skin 7
        // is looked up and its name noted, or nothing if the config doesn't know it.
        foreach (var (type, num) in rewards)
        {
            if (type == ERewardType.kSkin)
                Name(_skins, "skin_", ConfigPool.Get<SkinConfig>().GetSkinByID(num)?.Name);
            else if (type == ERewardType.kHouseRole)
                Name(_pets, "pet_", ConfigPool.Get<HouseRoleConfig>().GetHouseRoleByID(num)?.Name);
            else if (type != ERewardType.kNone)
                _amounts[type] = AmountOf(type) + num;
        }
        ItemType = CommonItemType(rewards);
    }

    /// <summary>What kind of things they are.</summary>
    public string ItemType { get; }

    /// <summary>
    /// Counts types, not rewards: two lots of gold are still "single", gold and an extra hole are a
    /// "bundle". Skins and pets have no entry in the amounts.
    /// </summary>
    public string OfferType => _amounts.Count > 1 ? "bundle" : "single";
    public int Hc => AmountOf(ERewardType.kGold);
    public int SoftA => AmountOf(ERewardType.kPropAdRooll);
    public int SoftB => AmountOf(ERewardType.kPropReviveRoll);

    /// <summary>All of it as JSON.</summary>
    public string OfferItems()
    {
        var items = new Dictionary<string, object>();
        // Types without a positive sum leave no key at all, rather than a 0.
        foreach (var (name, type) in s_items)
            Add(name, AmountOf(type));
        if (_skins.Count > 0)
            items["skin"] = string.Join(',', _skins);
        if (_pets.Count > 0)
            items["pet"] = string.Join(',', _pets);
        // Timed boosters are given in minutes: 2 boxes of 15 minutes each come to 30.
        Add("booster_box_time_limited", AmountOf(ERewardType.kTimeLimitedBox) * MinutesOf(EPropType.kTimeLimitedBox));
        Add("booster_add_hole_time_limited", AmountOf(ERewardType.kTimeLimitedHole) * MinutesOf(EPropType.kTimeLimitedHole));
        return AnalyticsExtensions.ConvertToJson(items);

        void Add(string name, int amount)
        {
            if (amount > 0)
                items[name] = amount;
        }
    }

    /// <summary>How long one of a timed booster lasts; 1 for those that are counted.</summary>
    public static int MinutesOf(EPropType type) => type switch
    {
        EPropType.kTimeLimitedBox => TimeLimitedBoostersManager.Instance.GetLimitedBoxDuration(),
        EPropType.kTimeLimitedHole => TimeLimitedBoostersManager.Instance.GetLimitedHoleDuration(),
        _ => 1,
    };

    /// <summary>
    /// A type that wasn't among the rewards counts as 0.
    /// </summary>
    int AmountOf(ERewardType type) => _amounts.GetValueOrDefault(type);

    /// <summary>
    /// "Blue Cat" with the prefix "skin_" becomes "skin_blue_cat".
    /// </summary>
    static void Name(List<string> names, string prefix, string? name)
    {
        if (name != null)
            names.Add(prefix + name.ToLowerInvariant().Replace(' ', '_'));
    }

    /// <summary>
    /// Gold twice gives "hc", gold with a skin gives "bundle", and an empty list gives "booster".
    /// Types without a name come back as null, and OfType drops them before the counting.
    /// </summary>
    static string CommonItemType(IReadOnlyList<RewardData> rewards) =>
        rewards.Select(reward => ItemTypeOf(reward.type)).OfType<string>().Distinct().ToArray() switch
        {
            [] => "booster",
            [var type] => type,
            _ => "bundle",
        };

    static string? ItemTypeOf(ERewardType type)
    {
        switch (type)
        {
            // Stands first, so whatever PropTerms marks as a booster is one, even if a later case
            // names its type.
            case var _ when PropTerms.Of(type) is { IsBooster: true }:
            case ERewardType.kPropRemoveBlock or ERewardType.kBoxesSale or ERewardType.kExtraBox
                or ERewardType.kTimeLimitedBox or ERewardType.kTimeLimitedHole: return "booster";
            case ERewardType.kGold: return "hc";
            case ERewardType.kPropAdRooll: return "soft_A";
            case ERewardType.kPropReviveRoll: return "soft_B";
            case ERewardType.kExtraHole: return "hole";
            case ERewardType.kSkin: return "skin";
            case ERewardType.kHouseRole: return "pet";
            case ERewardType.kXRay: return "xray";
            case ERewardType.kChaseCollect: return "liveops_currency";
            case ERewardType.kNoAdsAndSkipRV: return "noads_vip";
            default:
                // Logged so that a type missing here is noticed; the null keeps it from
                // influencing the common type.
                Log.Error($"Unknown reporting reward type: {(int)type}");
                return null;
        }
    }
}
