/*
 * Shows the handlers of DailyQuestManager as rows, with a countdown to the next set. Construct
 * must run before the popup is enabled, since OnEnabled subscribes to the manager. From then on
 * DailyRefresh binds the rows anew or closes the popup, while progress and changes of state only
 * update the rows there are. A claim goes from a row through Claim to the manager, and what it
 * pays is shown in a popup of its own.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>The tasks of the day below the bar of the week.</summary>
public sealed class DailyQuestPopup : PopupView
{
    /// <summary>The address of the popup that shows what a task was worth.</summary>
    [Authored] internal string _rewardPopupAddress = "";

    [Authored] internal Text _dailyTimer = null!;
    [Authored] internal DailyQuestTaskView _taskView = null!;
    [Authored] internal Transform _holder = null!;

    /// <summary>Rows come in one after the other, so many seconds apart.</summary>
    [Authored] internal float _createIntervalForTask = 0.05f;

    [Authored] internal Button _infoButton = null!;
    [Authored] internal WeeklyBarView _weeklyBarView = null!;

    /// <summary>Stands in the place of the bar while there is none.</summary>
    [Authored] internal SceneObject _dailyDescription = null!;

    /// <summary>
    /// Grows as needed and never shrinks: rows beyond the number of tasks are hidden and used again
    /// for a later, larger set.
    /// </summary>
    readonly List<DailyQuestTaskView> _instances = [];
    DailyQuestManager _dailyQuestManager = null!;
    RewardViewFactory _rewardViewFactory = null!;
    AToBAggregator _aToBAggregator = null!;
    IPopupSystem _popupSystem = null!;

    public override string PopupName => "DailyQuestPopup";

    public void Construct(DailyQuestManager dailyQuestManager, RewardViewFactory rewardViewFactory, AToBAggregator aToBAggregator, IPopupSystem popupSystem) =>
        (_dailyQuestManager, _rewardViewFactory, _aToBAggregator, _popupSystem) = (dailyQuestManager, rewardViewFactory, aToBAggregator, popupSystem);

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _weeklyBarView.Object.SetActive(_dailyQuestManager.WeeklyBar != null);
        _dailyDescription.SetActive(_dailyQuestManager.WeeklyBar == null);
        ShowTasks().Forget();
        ReportView("daily_quests_main_screen");
    }

    protected override void OnCreated() => _infoButton.Clicked.Add(ShowInfo);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, UpdateTimer);
        _dailyQuestManager.DailyRefresh += OnDailyRefresh;
        _dailyQuestManager.TaskProgressed += UpdateTasks;
        _dailyQuestManager.DailyTaskStateUpdated += UpdateTasks;
        UpdateTimer();
    }

    protected override void OnDisabled()
    {
        // Undoes each subscription of OnEnabled. One left behind would run twice after the next
        // enabling, and the manager would go on calling a disabled popup.
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, UpdateTimer);
        _dailyQuestManager.DailyRefresh -= OnDailyRefresh;
        _dailyQuestManager.TaskProgressed -= UpdateTasks;
        _dailyQuestManager.DailyTaskStateUpdated -= UpdateTasks;
    }

    internal static void ReportView(string window) => VsqAnalyticsMgr.Instance.ReportPromotionViewed(new()
    {
        Source = VsqAnalyticsMgr.Instance.GetLevelUISource(),
        UIName = window,
        OriginalPrice = -1,
    });

    void OnDailyRefresh()
    {
        // The manager raises DailyRefresh for a new set and also when the week expires, after it
        // has dropped its handlers. In the cooldown there is nothing to list.
        if (_dailyQuestManager.IsInCooldown)
            _popupSystem.ClosePopupByType(DailyQuestTheme.PopupAddress);
        else
            ShowTasks().Forget();
    }

    async Task ShowTasks()
    {
        var tasks = _dailyQuestManager.Handlers;
        while (_instances.Count < tasks.Count)
            _instances.Add(_taskView.Object.Copy(_holder).Get<DailyQuestTaskView>()!);
        for (var i = 0; i < _instances.Count; i++)
        {
            _instances[i].Object.SetActive(i < tasks.Count);
            if (i < tasks.Count)
                _instances[i].Bind(tasks[i], _rewardViewFactory, Claim, i * _createIntervalForTask);
        }
        // Goes over a copy, because another ShowTasks may add rows during the wait, and a changed
        // list would break the loop. The wait matches the delay given to Bind: at 0.05 seconds,
        // the third row and its rewards come after 0.1.
        foreach (var row in _instances.ToArray())
        {
            row.PlayAppearAnimation();
            await Frames.RealSeconds(_createIntervalForTask, Life);
        }
    }

    void UpdateTasks() => _instances.ForEach(static row => row.UpdateState());

    void UpdateTimer()
    {
        var left = _dailyQuestManager.DailyTimeLeft;
        // Takes TotalHours, as Hours starts again at 0 after a day: 25 hours and 3 minutes read
        // "25h 03m". Below one hour it changes to minutes and seconds, such as "4m 07s".
        _dailyTimer.Value = left.TotalHours >= 1
            ? string.Create(CultureInfo.InvariantCulture, $"Tasks refresh in: {(int)left.TotalHours}h {left.Minutes:D2}m")
            : string.Create(CultureInfo.InvariantCulture, $"Tasks refresh in: {left.Minutes}m {left.Seconds:D2}s");
    }

    // The bar still counts what the last task brought, or its window is just coming.
    void Claim(DailyTask task)
    {
        // ClaimTaskReward stands last because it pays out. If either check before it fails, it
        // isn't called, and the task stays claimable for a later click. An empty list means that
        // nothing was paid, so no popup opens.
        if (!_weeklyBarView.HasAnimationActive && !_popupSystem.IsPopupOpen(_rewardPopupAddress) && _dailyQuestManager.ClaimTaskReward(task) is { Count: > 0 } rewards)
            _popupSystem.ShowPopup(new RewardsPopupData(_rewardPopupAddress, closeCallback: null, rewards, _rewardViewFactory, _aToBAggregator)).Forget();
    }

    void ShowInfo() => _popupSystem.ShowPopup(new(DailyQuestTheme.InfoPopupAddress, openCallback: static () => ReportView("daily_quests_info"))).Forget();
}
