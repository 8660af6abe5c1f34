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
    ChaseEventConfig? _config;
    RuntimeChase? _current;
    bool _began;

    /// <summary>The level on the screen began while the event ran, and keeps what it holds.</summary>
    bool _wasActiveOnLevelStart;

    /// <summary>Picked up in the running level, and not won yet.</summary>
    int _collectBooster;

    public ChaseManager(INotificationRegistry notifications, ITimeProvider time, BadgesController badges, GameplayContext gameplayContext)
    {
        (_notifications, _time, _gameplayContext) = (notifications, time, gameplayContext);
        _badge = new(badges, gameplayContext, _ => GetBadgeData());
    }

    /// <summary>The event's window hasn't been seen since the game, or the event, began.</summary>
    public bool IsPopUpForAppOpened { get; set; }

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
    public bool IsChaseEanbled() => _current is { IsCompleted: false, EventConfig.isEnabled: true };

    public bool IsActiveTimeOut() => _current == null || _time.UtcNow >= _current.UtcEndDate;

    /// <summary>The event in which the player takes part; null without one.</summary>
    public ChaseEventConfig? GetActiveEventConfig() => _current?.EventConfig;

    public ChaseCycleConfig? GetActiveCycleConfig() => _current?.GetCurrentCycleConfig();
    public string? GetActiveEventId() => _current?.EventId;

    /// <summary>The group of players for whom the event was planned; empty when none runs.</summary>
    public string GetCoreSegment() => IsActiveTimeOut() ? "" : _current!.GetCoreSegment();

    /// <summary>What was collected in this cycle, with all that won levels have brought.</summary>
    public int GetChaseBooster() => _current?.GetChaseBooster() ?? 0;

    public MileStoneConfig? GetRewardableMilestone() => _current?.GetRewardableMilestone();
    public bool HasMilestoneRewardable() => GetRewardableMilestone() != null;
    public bool IsMilestoneRewarded(int number) => _current?.IsMilestoneRewarded(number) == true;

    /// <inheritdoc cref="RuntimeChase.FindNextMilestoneNeedCurrency"/>
    public void FindNextMilestoneNeedCurrency(out int nextIndex, out int nextNeed)
    {
        (nextIndex, nextNeed) = (0, 0);
        _current?.FindNextMilestoneNeedCurrency(out nextIndex, out nextNeed);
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
        if (_current?.AddChaseBooster(count) == true)
            OnChanged();
    }

    /// <summary>A pinata was broken. To be called in one stored step with its rewards: <see cref="Preferences.Together"/>.</summary>
    /// <param name="report">Tells the analytics.</param>
    public void OnMilestoneRewarded(int number, bool report)
    {
        if (_current?.OnMilestoneRewarded(number, report) == true)
            OnChanged();
    }

    /// <summary>For testers, who needn't wait for the end.</summary>
    public void SetActiveEndDate(DateTimeOffset utcEnd)
    {
        _current?.ResetEndDate(utcEnd);
        if (_current != null)
            OnChanged();
    }

    public void Save()
    {
        if (_current == null)
            return;
        Preferences.Current.SetText(PREFS_KEY, _current.GetSaveString());
        VsqAnalyticsMgr.Instance.SyncEventStats();
    }

    public void FillEventStats(IDictionary<string, object?> stats)
    {
        if (IsRunning)
            stats["pinata"] = _current!.GetEventStats();
    }

    // A finished run is kept as long as the studio sends its event, so that it doesn't begin anew.
    void Load()
    {
        var data = SavedRecord.Load(PREFS_KEY, static () => new ChaseData());
        if (_config == null || data.eventId.Length == 0 || (data.isCompeleted && data.eventId != _config.GetEventId()))
            return;
        data.eventConfig.Init(sort: true);
        _current = new(data, _time);
        _collectBooster = Preferences.Current.GetInt(COLLECTED_AMOUNT);
        RefreshRedDot();
    }

    void Start(ChaseEventConfig config)
    {
        _current = new(config, _time);
        SetCollectBooster(0);
        _current.ReportCycleStarted();
        IsPopUpForAppOpened = true;
        LoadTheme().Forget();
        OnChanged();
    }

    void OnChanged()
    {
        Save();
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

    TimeSpan GetTimeLeft() => IsActiveTimeOut() ? TimeSpan.Zero : _current!.UtcEndDate - _time.UtcNow;

    void OnSecondChanged()
    {
        if (_current is not { IsTimeOut: false })
            return;
        _current.RefreshTimeOut();
        if (_current.IsTimeOut)
            Refresh();
    }
}
