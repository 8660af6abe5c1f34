/*
 * Joins a season's configuration with the player's saved progress and builds its tiers, milestones
 * and bonus milestone. The constructor loads the save, lets Enter decide whether old progress
 * still counts, and only then makes the parts, which read that decision. Later, AddPoints changes
 * the keys, saves them, renews the snapshot of unclaimed rewards and tells the listeners. Levels
 * come from the game's properties, and tiers that aren't configured stay null.
 */
namespace Kit;

/// <summary>A season: the keys that the player has earned in it, and what they are good for.</summary>
public sealed class PassFeatureModel : BaseEventModel
{
    public PassFeatureModel(ConfigPass config) : base(config)
    {
        PassSaveComponent = new(ID);
        PassSaveComponent.Load();
        // Must come after the load, since it judges the saved end time, and before the parts are
        // made: PassBonusMilestoneModel looks at BeginsAnew to choose between a fresh save and the
        // stored one.
        Enter(config.Base!.EndTime);

        var tiers = config.Tiers;
        PremiumTier = MakeTier(tiers?.Premium, EPassTier.Premium);
        FreeTier = MakeTier(tiers?.Free, EPassTier.Free);
        PlusTier = MakeTier(tiers?.PremiumPlus, EPassTier.PremiumPlus);
        BuyAllTier = MakeTier(tiers?.BuyAll, EPassTier.BuyAll);
        // Without configuration there is still a model, switched off, so callers need no null
        // check. Milestones is not set yet while this constructor runs, so that constructor must
        // not use it.
        BonusMilestone = new(config.BonusMilestone ?? new() { IsEnabled = false }, this);
        Milestones = new(config.Milestones, this);
        // Comes last, when the tiers and milestones are in place.
        PassUnclaimedRewardsSnapshot.Update(this);
    }

    public delegate void PointsUpdateEvent(PassFeatureModel model, int oldValue, int newValue);

    /// <summary>The keys of any season have changed.</summary>
    public static event PointsUpdateEvent? PointsUpdatedGlobalEvent
    {
        add => App.Current.State<Listeners>().PointsUpdated += value;
        remove => App.Current.State<Listeners>().PointsUpdated -= value;
    }

    public event PointsUpdateEvent? PointsUpdatedEvent;

    public ConfigPass PassConfig => (ConfigPass)Config;
    public PassSaveComponent PassSaveComponent { get; }
    public int TotalPoints => PassSaveComponent.SaveObject.Points;

    /// <summary>Switched on, and the player has come far enough for it.</summary>
    public bool IsEnabled => PassConfig.IsEnabled && NextLevel >= MinLevel;
    /// <summary>
    /// Separate from IsEnabled: with MinLevel 10 and UnlockLevel 15, a player at 12 has the pass
    /// enabled but not unlocked.
    /// </summary>
    public bool IsUnlocked => NextLevel >= UnlockLevel;
    public bool IsSeasonIsOver => TimeLeft <= TimeSpan.Zero;
    public int MinLevel => PassConfig.MinLevel;
    public int UnlockLevel => PassConfig.UnlockLevel;
    public string Segment => PassConfig.Segment;

    public PassTierModel? FreeTier { get; }
    public PassTierModel? PremiumTier { get; }
    public PassTierModel? PlusTier { get; }
    public PassTierModel? BuyAllTier { get; }
    /// <summary>
    /// A tier can have a model and still be switched off, so a tier that isn't null says nothing
    /// about its row. Missing configuration counts as off.
    /// </summary>
    public bool IsFreeTierEnabled => PassConfig.Tiers?.Free?.IsEnabled == true;
    public bool IsPremiumTierEnabled => PassConfig.Tiers?.Premium?.IsEnabled == true;
    public bool IsPremiumPlusTierEnabled => PassConfig.Tiers?.PremiumPlus?.IsEnabled == true;

    /// <summary>How many rows of rewards there are.</summary>
    public int TierEnabledCount => (IsFreeTierEnabled ? 1 : 0) + (IsPremiumTierEnabled ? 1 : 0) + (IsPremiumPlusTierEnabled ? 1 : 0);

    public PassMilestonesModel Milestones { get; }
    public PassBonusMilestoneModel BonusMilestone { get; }

    public bool IsCollectAllButtonEnabled => PassConfig.IsCollectAllButtonEnabled;
    /// <summary>
    /// Here missing configuration counts as on, unlike with the tiers.
    /// </summary>
    public bool IsInfoButtonEnabled => PassConfig.PassWidget?.IsInfoButtonEnabled ?? true;
    public bool IsMilestoneStatusEnabled => PassConfig.PassWidget?.IsMilestoneStatusEnabled ?? true;
    public bool IsProgressBarEnabled => PassConfig.PassWidget?.IsProgressBarEnabled ?? true;

    /// <summary>The player knows how the pass works.</summary>
    public bool IsAfterFTUE => PassSaveComponent.SaveObject.IsAfterFTUE;

    /// <summary>The season's beginning was reported.</summary>
    public bool IsSeasonPassStartedSent => PassSaveComponent.SaveObject.SeasonPassStartedSent;

    /// <summary>Keys for each claim of the bonus milestone.</summary>
    public int BonusMilestoneDeltaPoint
    {
        // Sets the step for counting bonus claims. The milestone's own points win over the bank's
        // delta if both switches are on. With the bank's delta, a configured 5 and a minimum of 20
        // give 20. With neither switch, the step of the last milestone goes on.
        get
        {
            if (QvoOverrides.UseMilestoneRequiredPoints)
                return BonusMilestone.MilestoneRequiredPoints;
            return QvoOverrides.UseBonusBankDelta
                ? Math.Max(BonusMilestone.DeltaRequired, QvoOverrides.MinBonusBankDelta)
                : Milestones.LastMilestoneDeltaPoints;
        }
    }

    /// <summary>It has come again under its old name; nothing of the last time counts.</summary>
    internal bool BeginsAnew { get; private set; }

    // The base asks in its constructor, too.
    protected override bool CustomIsActiveCondition => IsEnabled;

    /// <summary>The one that the player comes to, as the game tells the kit.</summary>
    static int NextLevel
    {
        get
        {
            // With no level known, 0 keeps the pass closed for any MinLevel above 0.
            if (!QuorvinVireo.PropertiesContext.TryGetValue("level", out var value))
                return 0;
            // Matches a boxed int alone; a long or a text with the same number is logged and
            // counts as 0.
            if (value is int level)
                return level;
            VireoLogger.LogError("Fail to convert level property to int.");
            return 0;
        }
    }

    protected override EFeature Feature => EFeature.Pass;

    public override BaseEventWidgetController CreateWidgetController() => new PassWidgetController(this);

    public override BaseEventWindowController CreateWindowController() => new PassWindowController(this);

    /// <summary>
    /// The old total is taken before the change, because listeners get both. Saving and the
    /// snapshot go together, and listeners are told afterwards, so they find the new points already
    /// saved.
    /// </summary>
    public void AddPoints(int amount)
    {
        var old = TotalPoints;
        Preferences.Current.Together(() =>
        {
            PassSaveComponent.SaveObject.Points += amount;
            PassSaveComponent.Save();
            PassUnclaimedRewardsSnapshot.Update(this);
        });
        App.Current.Journal.Tell(PointsUpdatedEvent, listener => listener(this, old, TotalPoints));
        App.Current.Journal.Tell(App.Current.State<Listeners>().PointsUpdated, listener => listener(this, old, TotalPoints));
    }

    /// <summary>
    /// Null when the season's configuration lacks the tier. Anything but the three rows means
    /// BuyAll.
    /// </summary>
    public PassTierModel? GetTier(EPassTier tier) => tier switch
    {
        EPassTier.Free => FreeTier,
        EPassTier.Premium => PremiumTier,
        EPassTier.PremiumPlus => PlusTier,
        _ => BuyAllTier,
    };

    /// <summary>
    /// False for BuyAll, which has no row of rewards.
    /// </summary>
    public bool IsTierEnabled(EPassTier tier) => tier switch
    {
        EPassTier.Free => IsFreeTierEnabled,
        EPassTier.Premium => IsPremiumTierEnabled,
        EPassTier.PremiumPlus => IsPremiumPlusTierEnabled,
        _ => false,
    };

    /// <summary>The free one belongs to everybody.</summary>
    public bool HasTier(EPassTier tier) => tier == EPassTier.Free || GetTier(tier) is { IsPurchased: true };

    /// <summary>
    /// Notes the last claim, and neither gives rewards nor checks that the claim was allowed.
    /// </summary>
    public void OnClaimedMilestone(PassMilestoneModel milestone, EPassTier tier)
    {
        var save = PassSaveComponent.SaveObject;
        (save.LastClaimedMilestoneId, save.LastClaimedTier) = (milestone.MilestoneId, tier.ToString());
        PassSaveComponent.Save();
    }

    public void MarkPassFTUE()
    {
        PassSaveComponent.SaveObject.IsAfterFTUE = true;
        PassSaveComponent.Save();
    }

    public void MarkSeasonPassStartedSent()
    {
        PassSaveComponent.SaveObject.SeasonPassStartedSent = true;
        PassSaveComponent.Save();
    }

    /// <summary>
    /// Works without a model, so PassSales can save a tier of a season that is gone. The suffix is
    /// part of the key of saved purchases, and changing one would lose them. A season "x" has its
    /// plus tier under "x.plus".
    /// </summary>
    internal static string IdOfTier(string seasonId, EPassTier tier) => seasonId + tier switch
    {
        EPassTier.Free => ".free",
        EPassTier.Premium => ".premium",
        EPassTier.PremiumPlus => ".plus",
        _ => ".buyall",
    };

    void Enter(DateTime? endTime)
    {
        // Has to be asked before EndTime is overwritten below, since the answer depends on the new
        // end time and the save.
        BeginsAnew = PassSaveComponent.SaveObject.HasComeBack(endTime);
        if (BeginsAnew)
        {
            PassSaveComponent.SaveObject = new();
            PassUnclaimedRewardsSnapshot.SetApart(ID);
            VireoLogger.Log($"Pass progress reset for season '{ID}'.");
        }
        var save = PassSaveComponent.SaveObject;
        // Can clear the mark but not set it: it stays when it was set and the season still isn't
        // the current one.
        save.WasLeft &= !PassSeasonProgress.IsCurrentSeason(this);
        // A season that was left keeps the end time saved with it, even if the configuration now
        // names another.
        if (!save.WasLeft)
            save.EndTime = endTime;
        PassSaveComponent.Save(sendOnSave: false);
    }

    /// <summary>
    /// The ID comes from IdOfTier, so the model and PassSales reach the same saved record.
    /// </summary>
    PassTierModel? MakeTier(ConfigPassTier? config, EPassTier type) => config == null ? null : new(IdOfTier(ID, type), config, type, this);

    sealed class Listeners
    {
        public PointsUpdateEvent? PointsUpdated;
    }
}
