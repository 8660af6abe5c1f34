using Newtonsoft.Json;

namespace Kit;

/// <summary>What keys are good for after the last milestone.</summary>
public sealed record ConfigPassBonusMilestone
{
    [JsonProperty("enabled")] public bool IsEnabled { get; init; } = true;

    /// <summary>Keys for each claim, where the game has the bonus bank's own step switched on.</summary>
    [JsonProperty("deltaRequired")] public int DeltaRequired { get; init; }

    /// <summary>The claims save up coins, which are paid out when the season is over.</summary>
    [JsonProperty("forceCoinsBank")] public bool ForceCoinsBank { get; init; }

    [JsonProperty("claimRewardCoins")] public int ClaimRewardCoins { get; init; }

    /// <summary>-1 for no limit.</summary>
    [JsonProperty("maxClaimCount")] public int MaxClaimCount { get; init; }

    [JsonProperty("rewards")] public IReadOnlyList<ConfigReward> Rewards { get; init; } = [];
    [JsonProperty("unlockedAfter")] public EPassBonusMilestoneUnlockedAfter UnlocksAfter { get; init; }
    [JsonProperty("unlockHeaderText")] public string UnlockHeaderText { get; init; } = "You unlocked\nBonus Milestone";
    [JsonProperty("showUnlockPopup")] public bool ShowUnlockPopup { get; init; }

    /// <summary>Keys for each claim, where the game has this number switched on.</summary>
    [JsonProperty("milestoneRequiredPoints")] public int MilestoneRequiredPoints { get; init; } = 5;

    /// <summary>Its claims call the player to nothing.</summary>
    [JsonProperty("single")] public bool IsSingle { get; init; }
}
