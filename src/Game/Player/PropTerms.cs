namespace Game;

/// <summary>
/// What a booster or currency is called wherever it turns up. A new one begins with a line here and a place in
/// <see cref="SaveGameData"/>; what it does in a level stands in <see cref="PowerupInteractionController"/>.
/// </summary>
sealed record PropTerms(EPropType Type, ERewardType Reward)
{
    static readonly PropTerms[] s_all =
    [
        new(EPropType.kAddHole, ERewardType.kPropAddHole)
            { CountKey = "addHoleCount", ConsumeKey = "addHoleConsume", ReportName = "booster_hammer", Picture = "img_remove_block", Title = "Hammer", OfferName = "hammer", Placement = "Prop_Hole_Reward",
              RewardKeys = ["booster_hammer", "booster_add_hole", "Hole", "Hammer"], Icon = "CoreGameplay/hammer_icon" },
        new(EPropType.kRemoveBlock, ERewardType.kPropRemoveBlock)
            { CountKey = "removeBlockCount", ConsumeKey = "removeBlockConsume", ReportName = "booster_hammer", Picture = "img_remove_block", Title = "Hammer", Placement = "Prop_Hammer_Reward" },
        new(EPropType.kCleanScrews, ERewardType.kPropCleanScrews)
            { CountKey = "cleanScrewCount", ConsumeKey = "cleanScrewConsume", ReportName = "booster_clean", Picture = "img_clean_screws", Title = "Sweep", OfferName = "brush", Placement = "Prop_Clean_Reward",
              RewardKeys = ["booster_clean", "booster_broom", "Clean"], Icon = "CoreGameplay/broom_icon" },
        new(EPropType.kRefresh, ERewardType.kPropRefreshScrews)
            { CountKey = "refreshScrewCount", ConsumeKey = "refreshScrewConsume", ReportName = "booster_refresh", Picture = "img_shuffle", Title = "Shuffle", OfferName = "shuffle", Placement = "Prop_Refresh_Reward",
              RewardKeys = ["booster_refresh", "Refresh"], Icon = "CoreGameplay/refresh_icon" },
        new(EPropType.kAdRoll, ERewardType.kPropAdRooll) { CountKey = "adRollCount", Picture = "img_roll_ad" },
        new(EPropType.kReviveRoll, ERewardType.kPropReviveRoll) { CountKey = "reviveRollCount", Picture = "img_roll_revive" },
        new(EPropType.kGold, ERewardType.kGold) { CountKey = "goldCount", ConsumeKey = "goldConsume", RewardKeys = ["coins", "Gold"], Icon = "CoreGameplay/gold_icon" },
        new(EPropType.kXRay, ERewardType.kXRay),
        new(EPropType.kTimeLimitedBox, ERewardType.kTimeLimitedBox) { ReportName = "booster_box_time_limited", Picture = "img_limited_box", RewardKeys = ["booster_limited_box"], Icon = "CoreGameplay/limited_box_icon" },
        new(EPropType.kTimeLimitedHole, ERewardType.kTimeLimitedHole) { ReportName = "booster_add_hole_time_limited", Picture = "img_limited_hole", RewardKeys = ["booster_limited_hole"], Icon = "CoreGameplay/limited_hole_icon" },
        new(EPropType.kUnlockBox, ERewardType.kUnlockBox) { ReportName = "booster_box" },
        new(EPropType.kExtraHole, ERewardType.kExtraHole) { ReportName = "booster_extra_hole" },
        new(EPropType.kExtraBox, ERewardType.kExtraBox) { ReportName = "booster_extra_box" },
    ];

    static readonly Dictionary<EPropType, PropTerms> s_byType = s_all.ToDictionary(terms => terms.Type);
    static readonly Dictionary<ERewardType, PropTerms> s_byReward = s_all.ToDictionary(terms => terms.Reward);

    public static IReadOnlyList<PropTerms> All => s_all;

    public static IReadOnlyList<PropTerms> Boosters { get; } = [.. s_all.Where(static terms => terms.IsBooster)];

    /// <summary>Whether the player can buy it by itself, to use it in a level.</summary>
    public bool IsBooster => OfferName != null;

    /// <summary>Where the saved game keeps how many the player has; null for what isn't counted there.</summary>
    public string? CountKey { get; init; }

    /// <summary>Where it keeps how many were ever spent; null for what the cloud doesn't compare.</summary>
    public string? ConsumeKey { get; init; }

    /// <summary>The name in the analytics; empty for what is no booster.</summary>
    public string ReportName { get; init; } = "";

    /// <summary>The sprite that shows it as a reward; null when the reward chooses its own.</summary>
    public string? Picture { get; init; }

    /// <summary>What the player calls it; null for what isn't sold by itself.</summary>
    public string? Title { get; init; }

    /// <summary>The name in the studio's price lists; null for what they don't list.</summary>
    public string? OfferName { get; init; }

    /// <summary>The place in the game where it can be had, as adverts and analytics call it.</summary>
    public string? Placement { get; init; }

    /// <summary>The names under which the settings give it, its own first. Each holds everywhere: who sets up one event remembers those of another.</summary>
    public IReadOnlyList<string> RewardKeys { get; init; } = [];

    /// <summary>The address of its picture in the windows that live events share.</summary>
    public string? Icon { get; init; }

    public static PropTerms? Of(EPropType type) => s_byType.GetValueOrDefault(type);

    /// <summary>The booster or currency that a reward gives; null for other rewards.</summary>
    public static PropTerms? Of(ERewardType reward) => s_byReward.GetValueOrDefault(reward);
}
