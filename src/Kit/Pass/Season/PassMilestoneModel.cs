using Runtime;

namespace Kit;

/// <summary>A step of the season: from so many keys on, each row that the player has gives its rewards, once.</summary>
public sealed class PassMilestoneModel : Saveable<PassMilestoneSave>
{
    public static readonly IReadOnlyList<EPassTier> Rows = [EPassTier.Free, EPassTier.Premium, EPassTier.PremiumPlus];

    public PassMilestoneModel(ConfigPassMilestone config, PassFeatureModel model)
    {
        (MilestoneId, BarRequired, PassModel) = (config.MilestoneId, config.BarRequired, model);
        Rewards = new(config.Rewards);
        SaveID = KeyOf(MilestoneId, model.ID);
        if (!model.BeginsAnew)
            Load();
        SaveObject.SeasonId = model.ID;
        if (PassSeasonProgress.IsCurrentSeason(model))
            Save(sendOnSave: false);
    }

    /// <summary>Something was claimed of any milestone.</summary>
    public static event Action<PassMilestoneModel, EPassTier>? ClaimedEvent
    {
        add => App.Current.State<Listeners>().Claimed += value;
        remove => App.Current.State<Listeners>().Claimed -= value;
    }

    public event Action? ClaimedLocalEvent;

    public string MilestoneId { get; }
    public override string SaveID { get; }
    public PassFeatureModel PassModel { get; }

    /// <summary>Keys, counted from the beginning of the season.</summary>
    public int BarRequired { get; }

    public PassRewardTiersModel Rewards { get; }
    public IReadOnlyList<RewardModel> FreeRewards => Rewards.FreeRewards;
    public IReadOnlyList<RewardModel> PremiumRewards => Rewards.PremiumRewards;
    public IReadOnlyList<RewardModel> PremiumPlusRewards => Rewards.PlusRewards;
    public string FreeSprite => Rewards.FreeSprite;
    public string PremiumSprite => Rewards.PremiumSprite;
    public string PremiumPlusSprite => Rewards.PlusSprite;

    public int IndexWithinMilestones => PassModel.Milestones.IndexOf(this);
    public bool IsReached => GetIsReached(PassModel.TotalPoints);
    public bool IsAnythingClaimed => Rows.Any(IsClaimed);
    public bool CanAnythingBeClaimed => GetCanAnythingBeClaimed(PassModel.TotalPoints);

    /// <summary>How many rows have something for the player.</summary>
    public int ClaimableCount => Rows.Count(CanBeClaimed);

    public IReadOnlyList<RewardModel> GetMilestoneRewards(EPassTier tier) => tier switch
    {
        EPassTier.PremiumPlus => PremiumPlusRewards,
        EPassTier.Premium => PremiumRewards,
        _ => FreeRewards,
    };

    public string GetSpriteId(EPassTier tier) => tier switch
    {
        EPassTier.PremiumPlus => PremiumPlusSprite,
        EPassTier.Premium => PremiumSprite,
        _ => FreeSprite,
    };

    public bool GetIsReached(int points) => points >= BarRequired;

    public bool IsPurchased(EPassTier tier) => tier != EPassTier.BuyAll && PassModel.HasTier(tier);

    public EPassMilestoneState GetState(EPassTier tier, int points) => (IsPurchased(tier), GetIsReached(points)) switch
    {
        (true, true) => EPassMilestoneState.PurchasedAndReached,
        (true, false) => EPassMilestoneState.PurchasedAndNotReached,
        (false, true) => EPassMilestoneState.NotPurchasedAndReached,
        _ => EPassMilestoneState.NotPurchasedAndNotReached,
    };

    /// <summary>What a season owed when another followed it is given out elsewhere, so that nothing is left here.</summary>
    public bool IsClaimed(EPassTier tier) => SaveObject.IsClaimed(tier) || !PassSeasonProgress.IsCurrentSeason(PassModel);

    public bool CanBeClaimed(EPassTier tier) => CanBeClaimed(tier, PassModel.TotalPoints);

    public bool GetCanAnythingBeClaimed(int points) => Rows.Any(tier => CanBeClaimed(tier, points));

    public bool IsLocked(EPassTier tier, int points) => !IsPurchased(tier) || !GetIsReached(points);

    /// <summary>Gives the player the rewards of a row, unless they have them. Whoever calls it has asked whether that may be.</summary>
    /// <returns>What was given.</returns>
    public IReadOnlyList<RewardModel> Claim(EPassTier tier)
    {
        if (IsClaimed(tier))
            return [];
        var rewards = GetMilestoneRewards(tier);
        Preferences.Current.Together(() =>
        {
            SaveObject.SetClaimed(tier);
            Save();
            PassModel.OnClaimedMilestone(this, tier);
            PassUnclaimedRewardsSnapshot.Update(PassModel);
            foreach (var reward in Rewards.GetOwed(tier))
                reward.Grant();
        });
        QuorvinVireo.Api.Broadcaster.Broadcast(new PassMilestoneClaimedEvent(PassModel, this, tier));
        App.Current.Journal.Tell(App.Current.State<Listeners>().Claimed, listener => listener(this, tier));
        App.Current.Journal.Tell(ClaimedLocalEvent, static listener => listener());
        return rewards;
    }

    public IReadOnlyList<RewardModel> TryClaimAll() => [.. Rows.Where(tier => CanBeClaimed(tier)).SelectMany(Claim)];

    /// <summary>Notes a claim of a season that may not be known any more.</summary>
    internal static void BookClaim(string seasonId, string milestoneId, EPassTier tier)
    {
        var key = KeyOf(milestoneId, seasonId);
        var save = SavedRecord.Load(key, static () => new PassMilestoneSave());
        save.SeasonId = seasonId;
        save.SetClaimed(tier);
        SavedRecord.Save(key, save);
    }

    /// <summary>The first season with a milestone of this name has the plain key, others add their own names.</summary>
    static string KeyOf(string milestoneId, string seasonId)
    {
        var key = "PassMilestone." + milestoneId;
        if (!Preferences.Current.Has(key))
            return key;
        var save = SavedRecord.Load(key, static () => new PassMilestoneSave());
        if (save.SeasonId == null)
        {
            save.SeasonId = PassSeasonProgress.SeasonOfOldRecords;
            SavedRecord.Save(key, save);
        }
        return save.SeasonId == seasonId ? key : $"{key}@{seasonId}";
    }

    bool CanBeClaimed(EPassTier tier, int points) => GetState(tier, points) == EPassMilestoneState.PurchasedAndReached && !IsClaimed(tier);

    sealed class Listeners
    {
        public Action<PassMilestoneModel, EPassTier>? Claimed;
    }
}
