/*
 * Ties the support's gifts to the life cycle of a kit feature. OnInitialize reads the config and
 * builds the models, SetGameAsReady starts their scans, and TriggerRescan starts them anew.
 * ShowHeldWindows asks for windows for the gifts that wait. The window's view sets IsWindowShown,
 * which tells the game through two events.
 */
using System.Globalization;
using Newtonsoft.Json;
using Services;

namespace Kit;

/// <summary>
/// Brings players what the support has given them. A gift lies among the player's data with the studio; it is looked
/// for after each start, shown in a window, and theirs when the server agrees.
/// </summary>
public sealed class CustomerSupportSDK : FeatureSDKBase
{
    CustomerSupportAnalytics? _analytics;
    List<CustomerSupportModel> _models = [];

    public static CustomerSupportSDK Current => App.Current.State<CustomerSupportSDK>();

    public event Action? StartedShowingWindowEvent;

    /// <summary>The player has taken the gift, or has left it for later.</summary>
    public event Action? StoppedShowingWindowEvent;

    public override EFeature FeatureType => EFeature.CustomerSupport;
    public override int InitializationOrder => 10;

    public bool IsWindowShown
    {
        get;
        internal set
        {
            // Setting the same value again is silent, so listeners hear only real changes.
            if (field == value)
                return;
            // Stored before the listeners run, so one that reads the property sees the new value.
            field = value;
            App.Current.Journal.Tell(value ? StartedShowingWindowEvent : StoppedShowingWindowEvent, static listener => listener());
        }
    }

    [StartHook]
    internal static void Register() => QuorvinVireo.Api.RegisterFeature(Current);

    public override void OnLevelChanged(int level) { }

    public override void SetGameAsReady()
    {
        foreach (var model in _models)
            model.StartScanning();
        _analytics?.SetGameAsReady();
    }

    public override void ShowHeldWindows() => _models.ForEach(static model => model.PopAllPending());

    public void TriggerRescan()
    {
        // Unlike StartScanning, which does nothing while a scan runs, this cancels the running one
        // first.
        foreach (var model in _models)
            model.ForceRescan();
    }

    protected override Task<bool> OnInitialize(bool local)
    {
        AddDebugLines();
        var properties = VireoUtil.LoadAndDeserialize<ConfigCustomerSupportProperties>(
            local, "qvoCustomerSupportProperties", "LocalConfig/CustomerSupport/CustomerSupportProperties");
        // Missing properties and null or empty events all end here, leaving the analytics null and
        // the models empty.
        if (properties?.Events is not { Length: > 0 } events)
            return Task.FromResult(false);
        // The models share one repository, so a gift claimed through one is known as taken by the
        // others.
        var claimedKeys = new CustomerSupportClaimedKeysRepository(DataStorageFactory.CreateStorage(DataStorageFactory.StorageType.LocalKv));
        _analytics = new();
        // TryMake gives null for an event that fails, and OfType drops it, so the remaining events
        // still get their models.
        _models = [.. NamedEvents.In(events).Select(TryMake).OfType<CustomerSupportModel>()];
        return Task.FromResult(_models.Count > 0);

        CustomerSupportModel? TryMake(ConfigCustomerSupportEvent config)
        {
            try
            {
                return new(config, claimedKeys);
            }
            catch (Exception exception)
            {
                VireoLogger.LogException(exception, "Failed to initialize Customer Support");
                return null;
            }
        }
    }

    void AddDebugLines() => DebugPanel.AddLines("Support", panel =>
    {
        panel.CreateDebugButton("[CS] Add Test Reward", static () => AddTestReward().Forget());
        panel.CreateDebugButton("[CS] Rescan", TriggerRescan);
    });

    static async Task AddTestReward()
    {
        // The scanner parses all that follows the prefix as a whole number and sorts by it, so
        // only digits may come after it.
        var key = string.Create(CultureInfo.InvariantCulture, $"{QvoOverrides.CustomerSupportPrefix}{App.Current.Clock.UtcNow.ToUnixTimeMilliseconds()}");
        var payload = new CustomerSupportPayload();
        // Rewards are keyed by type: of two test rewards with the same type, the later replaces
        // the earlier.
        foreach (var reward in QvoOverrides.CustomerSupportTestRewards)
            payload.Rewards[reward.RewardType + "_test"] = new()
            {
                RewardType = reward.RewardType, IconId = reward.IconId, TitleId = reward.TitleId, Arguments = [reward.Argument],
            };
        try
        {
            await Publisher.PlayerData.Save(key, JsonConvert.SerializeObject(payload));
            VireoLogger.Log($"[CustomerSupport] Added test reward: {key}");
        }
        catch (ServiceException exception)
        {
            VireoLogger.LogError($"[CustomerSupport] Failed: {exception.Message}");
        }
    }
}
