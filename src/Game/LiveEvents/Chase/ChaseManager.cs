using Runtime;

namespace Game;

/// <summary>
/// The chase event: screws carry things that the player collects, and what a won level has brought breaks pinatas, one
/// after the other. The event begins with its first window in the lobby, and ends when its time is over or the last
/// pinata is broken.
/// </summary>
public sealed partial class ChaseManager : IAnalyticsEventStatsFiller, IDisposable
{
    const string PREFS_KEY = "pinataData";
    const string COLLECTED_AMOUNT = "chase_collected_amount";

    /// <summary>Nobody is invited to an event that ends at once.</summary>
    static readonly TimeSpan s_shortestRun = TimeSpan.FromMinutes(1);

    readonly INotificationRegistry _notifications;
    readonly ITimeProvider _time;
    readonly GameplayContext _gameplayContext;
    readonly FeatureBadge _badge;
    readonly StoredRecord<ChaseData> _stored = new(PREFS_KEY, static () => new(), static data =>
    {
        data.eventConfig.Init(sort: true);
        return data with { cycleIndex = Math.Clamp(data.cycleIndex, 0, Math.Max(0, data.eventConfig.cycles.Count - 1)) };
    });
    ChaseEventConfig? _config;
    bool _began;

    /// <summary>The level on the screen began while the event ran, and keeps what it holds.</summary>
    bool _wasActiveOnLevelStart;
    public ChaseManager(INotificationRegistry notifications, ITimeProvider time, BadgesController badges, GameplayContext gameplayContext)
    {
        (_notifications, _time, _gameplayContext) = (notifications, time, gameplayContext);
        _badge = new(badges, gameplayContext, _ => GetBadgeData());
    }

    /// <summary>The event's window hasn't been seen since the game, or the event, began.</summary>
    public bool IsPopUpForAppOpened { get; set; }

    RuntimeChase? Current { get => _stored.IsStored ? field : null; set; }

    bool IsRunning => IsChaseEanbled() && !IsActiveTimeOut();

    public void Begin()
    {
        if (_began)
            return;
        _began = IsPopUpForAppOpened = true;
        SetEventConfig(EChaseTheme.kRemote, isGmTest: false);
        Load();
        LoadTheme().Forget();
        _gameplayContext.LevelStarted += OnLevelStarted;
        CrossCtxEvtManager.AddEvtListener(CrossConst.LEVEL_RESULT, OnLevelResult);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    public void Dispose()
    {
        _badge.Dispose();
        _gameplayContext.LevelStarted -= OnLevelStarted;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LEVEL_RESULT, OnLevelResult);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, OnSecondChanged);
    }

    /// <summary>The player takes part, in time or not.</summary>
    public bool IsChaseEanbled() => Current is { IsCompleted: false, EventConfig.isEnabled: true };

    public bool IsActiveTimeOut() => Current == null || _time.UtcNow >= Current.UtcEndDate;

    /// <summary>The event in which the player takes part; null without one.</summary>
    public ChaseEventConfig? GetActiveEventConfig() => Current?.EventConfig;

    public ChaseCycleConfig? GetActiveCycleConfig() => Current?.GetCurrentCycleConfig();
    public string? GetActiveEventId() => Current?.EventId;

    /// <summary>The group of players for whom the event was planned; empty when none runs.</summary>
    public string GetCoreSegment() => IsActiveTimeOut() ? "" : Current!.GetCoreSegment();

    /// <summary>What was collected in this cycle, with all that won levels have brought.</summary>
    public int GetChaseBooster() => Current?.GetChaseBooster() ?? 0;

    public MileStoneConfig? GetRewardableMilestone() => Current?.GetRewardableMilestone();
    public bool HasMilestoneRewardable() => GetRewardableMilestone() != null;
    public bool IsMilestoneRewarded(int number) => Current?.IsMilestoneRewarded(number) == true;

    /// <inheritdoc cref="RuntimeChase.FindNextMilestoneNeedCurrency"/>
    public void FindNextMilestoneNeedCurrency(out int nextIndex, out int nextNeed)
    {
        (nextIndex, nextNeed) = (0, 0);
        Current?.FindNextMilestoneNeedCurrency(out nextIndex, out nextNeed);
    }

    /// <summary>The time left, in its parts; false when there is none.</summary>
    public bool CheckDeadline(out int d, out int h, out int m, out int s)
    {
        var left = GetTimeLeft();
        (d, h, m, s) = (left.Days, left.Hours, left.Minutes, left.Seconds);
        return left > TimeSpan.Zero;
    }

    /// <summary>Puts something into the player's account. What a won level brings is booked with the win and comes here by itself.</summary>
    public void AddChaseBooster(int count)
    {
        if (Current?.AddChaseBooster(count) == true)
            Refresh();
    }

    /// <summary>A pinata was broken. To be called in one stored step with its rewards: <see cref="Preferences.Together"/>.</summary>
    /// <param name="report">Tells the analytics.</param>
    public void OnMilestoneRewarded(int number, bool report)
    {
        if (Current?.OnMilestoneRewarded(number, report) == true)
            Refresh();
    }

    /// <summary>For testers, who needn't wait for the end.</summary>
    public void SetActiveEndDate(DateTimeOffset utcEnd)
    {
        Current?.ResetEndDate(utcEnd);
        if (Current != null)
            Refresh();
    }

    public void FillEventStats(IDictionary<string, object?> stats)
    {
        if (IsRunning)
            stats["pinata"] = Current!.GetEventStats();
    }

    // A finished run is kept as long as the studio sends its event, so that it doesn't begin anew.
    void Load()
    {
        var data = _stored.Value;
        if (_config == null || data.eventId.Length == 0 || (data.isCompeleted && data.eventId != _config.GetEventId()))
            return;
        Current = new(_stored, _time);
        RefreshRedDot();
    }

    void Start(ChaseEventConfig config)
    {
        Preferences.Current.Together(() =>
        {
            _stored.Value = RuntimeChase.Begin(config, _time.UtcNow);
            SetCollectBooster(0);
        });
        Current = new(_stored, _time);
        Current.ReportCycleStarted();
        IsPopUpForAppOpened = true;
        LoadTheme().Forget();
        Refresh();
    }

    void Refresh()
    {
        CrossCtxEvtManager.PubEvt(CrossConst.CHASE_CHANGED, null);
        _badge.Update();
        RefreshRedDot();
    }

    void RefreshRedDot()
    {
        if (HasMilestoneRewardable())
            _notifications.AddNotification(NotificationConstants.NAVBAR_HOME, nameof(ChaseManager));
        else
            _notifications.RemoveNotification(NotificationConstants.NAVBAR_HOME, nameof(ChaseManager));
    }

    TimeSpan GetTimeLeft() => IsActiveTimeOut() ? TimeSpan.Zero : Current!.UtcEndDate - _time.UtcNow;

    void OnSecondChanged()
    {
        if (Current is not { IsTimeOut: false })
            return;
        Current.RefreshTimeOut();
        if (Current.IsTimeOut)
            Refresh();
    }
}
