/*
 * Passes news of the season pass on to the game as plain static events, so that listeners need no
 * models. Subscribing stores the listener in a Listeners object held by the current App. Register
 * connects the models' global events and the window events to these lists, and the calls go out
 * through the app's Journal.
 */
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

    /// <summary>The window that opens a season was shown and has closed, or didn't come.</summary>
    public static event Action StartWindowSettledEvent
    {
        add => News.StartWindowSettled += value;
        remove => News.StartWindowSettled -= value;
    }

    /// <summary>The same for the window with what seasons still owe.</summary>
    public static event Action UnclaimedWindowSettledEvent
    {
        add => News.UnclaimedWindowSettled += value;
        remove => News.UnclaimedWindowSettled -= value;
    }

    public static event Action MainWindowClosedEvent
    {
        add => News.MainWindowClosed += value;
        remove => News.MainWindowClosed -= value;
    }

    /// <summary>
    /// Asked anew at each use and not kept in a static field, so subscribing and telling both work
    /// on the state of the app that is current then.
    /// </summary>
    static Listeners News => App.Current.State<Listeners>();

    /// <summary>
    /// Adds handlers and removes none, so a second run on the same sources would tell listeners
    /// twice.
    /// </summary>
    [StartHook]
    internal static void Register()
    {
        PassMilestoneModel.ClaimedEvent += static (_, _) => Tell(News.MilestoneClaimed);
        PassBonusMilestoneModel.ClaimedGlobalEvent += static () => Tell(News.BonusMilestoneClaimed);
        PassTierModel.PurchasedGlobalEvent += static () => Tell(News.TierPurchased);
        // Leaves out the season and passes the two totals. It can't use Tell, which takes
        // listeners without arguments.
        PassFeatureModel.PointsUpdatedGlobalEvent += static (_, old, now) =>
            App.Current.Journal.Tell(News.PointsUpdated, listener => listener(old, now));
        // The season's own model stands for the main window. Other models go through SettledBy,
        // which gives null for windows that don't concern the pass.
        QuorvinVireo.Api.WindowController.CloseWindowEvent += static model => Tell(model is PassFeatureModel ? News.MainWindowClosed : SettledBy(model));
        // A start or unclaimed window that couldn't open counts as settled too, so a game that
        // waits for it can go on. A main window that fails isn't told as closed.
        BaseEventModel.PopFromTriggerFailedEvent += static (model, _) => Tell(SettledBy(model));
    }

    static Action? SettledBy(BaseEventModel model) => model switch
    {
        PassStartModel => News.StartWindowSettled,
        PassUnclaimedModel => News.UnclaimedWindowSettled,
        _ => null,
    };

    /// <summary>
    /// The list may be null, when nobody subscribed or the model is another feature's.
    /// </summary>
    static void Tell(Action? listeners) => App.Current.Journal.Tell(listeners, static listener => listener());

    /// <summary>
    /// Plain fields and not events, because the outer class has to read the delegates to pass them
    /// on.
    /// </summary>
    sealed class Listeners
    {
        public Action? MilestoneClaimed;
        public Action? BonusMilestoneClaimed;
        public Action? TierPurchased;
        public Action<int, int>? PointsUpdated;
        public Action? StartWindowSettled;
        public Action? UnclaimedWindowSettled;
        public Action? MainWindowClosed;
    }
}
