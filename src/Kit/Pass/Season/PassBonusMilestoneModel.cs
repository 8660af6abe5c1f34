using System.Globalization;
using Runtime;

namespace Kit;

/// <summary>
/// What keys are good for after the last milestone: so many of them bring one more claim. As a bank it saves up coins
/// until the season is over.
/// </summary>
public sealed class PassBonusMilestoneModel : Saveable<PassBonusMilestoneSave>
{
    readonly ConfigPassBonusMilestone _config;
    readonly RewardModel[] _rewards;

    public PassBonusMilestoneModel(ConfigPassBonusMilestone config, PassFeatureModel season)
    {
        (_config, PassModel, _rewards) = (config, season, RewardModel.Of(config.Rewards));
        if (season.BeginsAnew)
            Save(sendOnSave: false);
        else
            Load();
    }

    /// <summary>Something was claimed in any season.</summary>
    public static event Action? ClaimedGlobalEvent
    {
        add => App.Current.State<Listeners>().Claimed += value;
        remove => App.Current.State<Listeners>().Claimed -= value;
    }

    public event Action? ClaimedEvent;

    /// <summary>A tier was bought, and the milestone may be open now.</summary>
    public event Action? UnlockedEvent
    {
        add => PassTierModel.PurchasedGlobalEvent += value;
        remove => PassTierModel.PurchasedGlobalEvent -= value;
    }

    public string ID => PassModel.ID;
    public override string SaveID => KeyOf(ID);
    public PassFeatureModel PassModel { get; }
    public bool IsEnabled => _config.IsEnabled;
    public int MaxClaimCount => _config.MaxClaimCount;

    /// <summary>Of one claim.</summary>
    public IReadOnlyList<RewardModel> Rewards => RewardModel.Sound(_rewards);
    public EPassBonusMilestoneUnlockedAfter UnlocksAfter => _config.UnlocksAfter;
    public string UnlockHeaderText => _config.UnlockHeaderText;
    public bool ShowUnlockPopup => _config.ShowUnlockPopup;
    public bool ForceCoinsBank => _config.ForceCoinsBank;
    public int DeltaRequired => _config.DeltaRequired;

    /// <summary>Of one claim, in a bank.</summary>
    public int ClaimRewardCoins => _config.ClaimRewardCoins;
    public int MilestoneRequiredPoints => _config.MilestoneRequiredPoints;
    public bool IsSingle => _config.IsSingle;

    /// <summary>It has given all that it ever gives.</summary>
    public bool IsClaimed => MaxClaimCount != -1 && SaveObject.ClaimCount >= MaxClaimCount;

    /// <summary>The player has the tier that it needs.</summary>
    public bool IsUnlocked => IsUnlockedBy(PassModel.HasTier);

    /// <summary>Claims that were earned and not yet taken.</summary>
    public int ReachedClaimCount => Math.Max(0, Limit(StepsAt(PassModel.TotalPoints)) - SaveObject.ClaimCount);

    /// <summary>Claims that can be taken now; a bank stays closed until the season is over.</summary>
    public int PossibleClaimCount =>
        IsUnlocked && PassSeasonProgress.IsCurrentSeason(PassModel) && (!ForceCoinsBank || PassModel.IsSeasonIsOver) ? ReachedClaimCount : 0;

    /// <summary>Keys towards the next claim.</summary>
    public int EndlessLeftValue => GetEndlessLeftValue(PassModel.TotalPoints);

    /// <summary>Keys for each claim.</summary>
    public int EndlessRightValue => PassModel.BonusMilestoneDeltaPoint;

    public string DisplayedPrice => UnlocksAfter switch
    {
        EPassBonusMilestoneUnlockedAfter.PremiumPlus => PassModel.PlusTier?.DisplayAmount ?? "",
        EPassBonusMilestoneUnlockedAfter.Premium => PassModel.PremiumTier?.DisplayAmount ?? "",
        _ => QvoOverrides.FreeTierTitle,
    };

    public EPassBonusMilestonState State
    {
        get
        {
            if (IsClaimed)
                return EPassBonusMilestonState.Claimed;
            if (!IsUnlocked)
                return EPassBonusMilestonState.Locked;
            if (!PassModel.Milestones.IsLastMilestoneReached)
                return EPassBonusMilestonState.UnlockedAndNotReached;
            return PossibleClaimCount > 0
                ? EPassBonusMilestonState.UnlockedAndReachedEndlessClaimable
                : EPassBonusMilestonState.UnlockedAndReachedEndlessNoPoints;
        }
    }

    public int GetEndlessLeftValue(int points) =>
        points - PassModel.Milestones.LastMilestonePoints is var over && EndlessRightValue is var delta and > 0 ? over % delta : over;

    /// <summary>How many bonus positions the window shows.</summary>
    public int GetClaimCounts(int points) => Math.Max(0, Limit(StepsAt(points) + 1));

    /// <summary>Takes one claim with its rewards.</summary>
    public void TryClaim()
    {
        if (PossibleClaimCount > 0)
            Claim(1, RewardModel.Owed(_rewards));
    }

    /// <summary>Empties the bank.</summary>
    /// <returns>The coins.</returns>
    public int TryClaimAllForCoinsBank()
    {
        if (!ForceCoinsBank || PossibleClaimCount is not (var claims and > 0))
            return 0;
        Claim(claims, [new(GetCoins(claims))]);
        return claims * ClaimRewardCoins;
    }

    /// <summary>Notes claims of a season that may not be known any more.</summary>
    internal static void BookClaims(string seasonId, int claims)
    {
        var save = SavedRecord.Load(KeyOf(seasonId), static () => new PassBonusMilestoneSave());
        save.ClaimCount += claims;
        SavedRecord.Save(KeyOf(seasonId), save);
    }

    internal bool IsUnlockedBy(Func<EPassTier, bool> hasTier) => UnlocksAfter switch
    {
        EPassBonusMilestoneUnlockedAfter.Free => hasTier(EPassTier.Free),
        EPassBonusMilestoneUnlockedAfter.Premium => PassModel.IsPremiumTierEnabled && hasTier(EPassTier.Premium),
        EPassBonusMilestoneUnlockedAfter.PremiumPlus => PassModel.IsPremiumPlusTierEnabled && hasTier(EPassTier.PremiumPlus),
        _ => false,
    };

    /// <summary>What so many claims are worth.</summary>
    internal IEnumerable<ConfigReward> GetRewards(int claims) =>
        ForceCoinsBank ? [GetCoins(claims)] : Enumerable.Repeat(_config.Rewards, claims).SelectMany(static rewards => rewards);

    static string KeyOf(string seasonId) => "PassBonusMilestone." + seasonId;

    void Claim(int claims, IReadOnlyList<RewardModel> rewards)
    {
        Preferences.Current.Together(() =>
        {
            SaveObject.ClaimCount += claims;
            Save();
            PassUnclaimedRewardsSnapshot.Update(PassModel);
            foreach (var reward in rewards)
                reward.Grant();
        });
        App.Current.Journal.Tell(ClaimedEvent, static listener => listener());
        App.Current.Journal.Tell(App.Current.State<Listeners>().Claimed, static listener => listener());
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassBonusMilestoneClaimedEvent(PassModel));
    }

    ConfigReward GetCoins(int claims)
    {
        var amount = (claims * ClaimRewardCoins).ToString(CultureInfo.InvariantCulture);
        return new() { RewardType = QvoOverrides.BonusBankRewardType, IconId = QvoOverrides.BonusBankRewardIcon, TitleId = amount, Arguments = [amount] };
    }

    int StepsAt(int points) => EndlessRightValue is var delta and > 0 ? (points - PassModel.Milestones.LastMilestonePoints) / delta : 0;

    int Limit(int claims) => MaxClaimCount == -1 ? claims : Math.Min(claims, MaxClaimCount);

    sealed class Listeners
    {
        public Action? Claimed;
    }
}
