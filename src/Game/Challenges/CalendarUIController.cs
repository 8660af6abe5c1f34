/*
 * Links the calendar's view to ChallengeManager. The constructor hands over the rewards and
 * subscribes to the view's events and to CALENDAR_CHANGED; Dispose undoes the subscriptions. No
 * state of the month is kept here: each refresh asks the manager anew and passes plain values and
 * callbacks to the view. Claims come back through OnRewardClaimed, and a chosen day leads through
 * GotoSelectedDay into a level.
 */
using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Shows the month's challenges in the lobby, gives their rewards, and opens the chosen one.</summary>
public sealed class CalendarUIController : IDisposable
{
    readonly CalendarView _view;
    readonly LobbyVisit _visit = new();

    public CalendarUIController(CalendarView view)
    {
        _view = view;
        view.Initialize(Challenges.GetChallengeRewards());
        view.ClosePressed += GoHome;
        view.StartPressed += GotoSelectedDay;
        view.VideoRewarded += OnVideoRewarded;
        CrossCtxEvtManager.AddEvtListener(CrossConst.CALENDAR_CHANGED, RefreshCalendar);
    }

    static NavigationBarController? NavigationBar =>
        ScopeRegistry.Instance.TryResolveInScope<NavigationBarController>(LobbyUiInstaller.SCOPE_NAME, out var bar) ? bar : null;

    static ChallengeManager Challenges => ChallengeManager.Instance;

    public void Show(bool waitForDelay, bool isTransition) => _visit.Begin(waitForDelay, () =>
    {
        // Comes before the refresh, because it may move the calendar on to a new day or month, and
        // it ends the played challenge.
        Challenges.OnCalendarShown();
        _view.Show(isTransition);
        RefreshCalendar(null);
    });

    public void Hide()
    {
        _visit.End();
        _view.Hide();
    }

    public void Dispose()
    {
        _visit.End();
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.CALENDAR_CHANGED, RefreshCalendar);
        _view.ClosePressed -= GoHome;
        _view.StartPressed -= GotoSelectedDay;
        _view.VideoRewarded -= OnVideoRewarded;
        _view.Cleanup();
    }

    void RefreshCalendar(object? _)
    {
        _view.RefreshCalendar(Challenges.GetMonthChineseString(), Challenges.GetFirstDayOffsetOfWeek(), Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth(), Challenges.IsDayChallengeCompleted);
        // Must follow the line above, which gives the view the length of the month from which the
        // needed wins are worked out.
        RefreshProgress();
    }

    void RefreshProgress() => _view.RefreshProgress(Challenges.GetChallengeCompleteCount(), Challenges.IsChallengeRewarded, OnRewardClaimed);

    bool OnRewardClaimed(ChallengeReward reward, int wins, RewardData data)
    {
        // False keeps the view from playing the gift's flight.
        if (Challenges.IsChallengeRewarded(reward.index))
            return false;
        // Mark and reward belong together: a mark alone would lose the reward, a reward alone
        // could be taken again.
        Preferences.Current.Together(() =>
        {
            Challenges.SetChallengeRewarded(reward.index);
            GameData.Instance.AddReward(data);
        });
        RefreshProgress();
        VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.direct_widget, "challenge_wins", string.Create(CultureInfo.InvariantCulture, $"{wins}wins"), data);
        return true;
    }

    // A lobby that shows nothing would be a dead end.
    static void GoHome() => NavigationBar?.SwitchScreen(ENavigationBarButtonId.Home);

    void OnVideoRewarded()
    {
        GameShakeMgr.Shake(GameShakeMgr.Selection);
        GotoSelectedDay();
    }

    void GotoSelectedDay()
    {
        if (_view.SelectedDay is not { } day)
            return;
        // Yields the level for the next call, and notes the day that a win or loss will count for.
        Challenges.OnChallengeBegin(day, out var level);
        GameData.Instance.GotoLevel(level, ELevelMode.kChallenge, VsqSource.main_screen);
        NavigationBar?.Hide(animated: false);
        _view.TransitionToLevel();
    }
}
