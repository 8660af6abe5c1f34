namespace Kit;

/// <summary>What the game wants to hear of the season pass.</summary>
public static class PassBridgeEvents
{
    public static event Action MilestoneClaimedEvent
    {
        add => News.MilestoneClaimed += value;
        remove => News.MilestoneClaimed -= value;
    }

    public static event Action BonusMilestoneClaimedEvent
    {
        add => News.BonusMilestoneClaimed += value;
        remove => News.BonusMilestoneClaimed -= value;
    }

    public static event Action TierPurchasedEvent
    {
        add => News.TierPurchased += value;
        remove => News.TierPurchased -= value;
    }

    /// <summary>The keys before and after.</summary>
    public static event Action<int, int> PointsUpdatedEvent
    {
        add => News.PointsUpdated += value;
        remove => News.PointsUpdated -= value;
    }

    public static event Action MainWindowClosedEvent
    {
        add => News.MainWindowClosed += value;
        remove => News.MainWindowClosed -= value;
    }

    static Listeners News => App.Current.State<Listeners>();

    [StartHook]
    internal static void Register()
    {
        PassMilestoneModel.ClaimedEvent += static (_, _) => Tell(News.MilestoneClaimed);
        PassBonusMilestoneModel.ClaimedGlobalEvent += static () => Tell(News.BonusMilestoneClaimed);
        PassTierModel.PurchasedGlobalEvent += static () => Tell(News.TierPurchased);
        PassFeatureModel.PointsUpdatedGlobalEvent += static (_, old, now) =>
            App.Current.Journal.Tell(News.PointsUpdated, listener => listener(old, now));
        QuorvinVireo.Api.WindowController.CloseWindowEvent += static model =>
        {
            if (model is PassFeatureModel)
                Tell(News.MainWindowClosed);
        };
    }

    static void Tell(Action? listeners) => App.Current.Journal.Tell(listeners, static listener => listener());

    sealed class Listeners
    {
        public Action? MilestoneClaimed;
        public Action? BonusMilestoneClaimed;
        public Action? TierPurchased;
        public Action<int, int>? PointsUpdated;
        public Action? MainWindowClosed;
    }
}
