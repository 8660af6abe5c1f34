/*
 * Puts a badge for the daily quests into the lobby and beside the level, and turns events of the
 * quest manager into its notification and animations. The constructor subscribes to the manager
 * and the gameplay context, and Dispose takes that back. Progress and completion both end in Play,
 * which waits a frame and then fires the badge's trigger, drops it, or keeps it in _deferred while
 * the level is over. OnLevelStarted plays what was kept.
 */
namespace Game;

/// <summary>Brings the daily quests into the lobby and beside the level: a badge that moves when a task goes on, and opens their window.</summary>
public sealed class DailyQuestUIController : IDisposable
{
    const string Done = "Progress", Step = "SmallProgress";
    const float LIVEOP_OPEN_DURATION = 3f;

    /// <summary>
    /// After any trigger, a Step is dropped for this long, so that frequent progress doesn't keep
    /// the badge moving. Done isn't held back by it.
    /// </summary>
    static readonly TimeSpan s_betweenSteps = TimeSpan.FromSeconds(30);

    readonly IPopupSystem _popupSystem;
    readonly DailyQuestManager _dailyQuestManager;
    readonly GameplayContext _gameplayContext;
    readonly FeatureBadge _badge;
    WeeklyBarConfig? _preparedBar;
    DateTimeOffset _nextStep;
    bool _isLevelOver;

    /// <summary>What happened since the level was over; the next one begins with it.</summary>
    string? _deferred;

    public DailyQuestUIController(
        IPopupSystem popupSystem, BadgesController badgesController, DailyQuestManager dailyQuestManager, IRewardIconProvider rewardIconProvider, GameplayContext gameplayContext)
    {
        (_popupSystem, _dailyQuestManager, _gameplayContext) = (popupSystem, dailyQuestManager, gameplayContext);
        rewardIconProvider.RegisterCusomValue(DailyQuestWeeklyBar.DAILY_TICKET_KEY, DailyQuestTheme.DAILY_TICKET_ADDRESS);
        // The fields are set by now, as MakeBadge reads them, and the handlers subscribed below
        // use the badge.
        _badge = new(badgesController, gameplayContext, MakeBadge);
        gameplayContext.LevelOver += OnLevelOver;
        gameplayContext.LevelStarted += OnLevelStarted;
        dailyQuestManager.TaskProgressed += OnTaskProgressed;
        dailyQuestManager.DailyTaskStateUpdated += OnStateUpdated;
        dailyQuestManager.DailyRefresh += OnDailyRefresh;
    }

    public void Dispose()
    {
        _gameplayContext.LevelOver -= OnLevelOver;
        _gameplayContext.LevelStarted -= OnLevelStarted;
        _dailyQuestManager.TaskProgressed -= OnTaskProgressed;
        _dailyQuestManager.DailyTaskStateUpdated -= OnStateUpdated;
        _dailyQuestManager.DailyRefresh -= OnDailyRefresh;
        _badge.Dispose();
    }

    BadgeData? MakeBadge(bool isInLevel)
    {
        // Without quests to show there is no badge, and the handlers then find Current without its
        // components and do nothing.
        if (!_dailyQuestManager.IsInited || _dailyQuestManager.IsInCooldown)
            return null;
        PrepareChests();
        return new(DailyQuestTheme.BadgeAddress, DailyQuestTheme.BadgeAddress, BadgeOrderConsts.LOBBY_DAILY_QUEST_ORDER, Open, BadgePlacement.Right,
        [
            new BadgeTimerComponentModel(GetTimeLeft),
            new BadgeNotificationComponentModel(_dailyQuestManager.HasRewards),
            new LiveOpContainerComponentModel(),
            new BadgeAnimationTriggerComponentModel(),
            new BadgeLiveopOpenComponentModel(),
        ]);
    }

    // They stand at once when the window opens.
    void PrepareChests()
    {
        // The bar last prepared is remembered, so that a badge made again for the same week
        // doesn't load the chests anew.
        if (_dailyQuestManager.WeeklyBar?.ActiveWeeklyBarConfig is not { } bar || bar == _preparedBar)
            return;
        _preparedBar = bar;
        foreach (var milestone in bar.Milestones)
            _ = App.Current.Content.LoadInBackground<Template>(milestone.ChestAddress);
    }

    TimeSpan GetTimeLeft() => _dailyQuestManager.WeeklyBar?.WeeklyBarTimeLeft ?? _dailyQuestManager.DailyTimeLeft;

    void Open() => _popupSystem.ShowPopup(new(DailyQuestTheme.PopupAddress)).Forget();

    void OnDailyRefresh() => _badge.Update();

    void OnLevelOver(bool isWin) => _isLevelOver = true;

    void OnLevelStarted()
    {
        _isLevelOver = false;
        if (_deferred is not { } trigger)
            return;
        // Cleared before it's played: should the level be over again by the next frame, Play keeps
        // it once more.
        _deferred = null;
        // Otherwise a kept Step could be lost: with one played 20 seconds ago, the 30 seconds
        // would still be running.
        _nextStep = default;
        Play(trigger).Forget();
    }

    void OnStateUpdated()
    {
        if (_badge.Current?.GetComponentModelByType<BadgeNotificationComponentModel>() is not { } notification)
            return;
        // Set both ways, so the mark also goes away once the last reward is claimed.
        notification.Show = _dailyQuestManager.HasRewards;
        if (notification.Show)
            Play(Done).Forget();
    }

    void OnTaskProgressed() => Play(Step).Forget();

    async Task Play(string trigger)
    {
        // What a level's result counts for comes before its end, and a badge that was just made has its view by then.
        await Frames.Next();
        if (_isLevelOver)
        {
            // Done outranks Step: after Done, a Step changes nothing, while Done takes the place
            // of a kept Step. One trigger at most is kept.
            _deferred = _deferred == Done ? Done : trigger;
            return;
        }
        var now = App.Current.Clock.UtcNow;
        // The player may have claimed the rewards in the lobby meanwhile.
        if (trigger == Done ? !_dailyQuestManager.HasRewards : now < _nextStep)
            return;
        // Done starts the pause too, so a Step right after it is dropped.
        _nextStep = now + s_betweenSteps;
        _badge.Current?.GetComponentModelByType<BadgeAnimationTriggerComponentModel>()?.FireTriggerSet(trigger);
        _badge.Current?.GetComponentModelByType<BadgeLiveopOpenComponentModel>()?.FireOpen(LIVEOP_OPEN_DURATION);
    }
}
