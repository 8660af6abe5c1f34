using Game;
using Runtime;

namespace Gallery;

/// <summary>The lobby's month of challenges, reached by its tab.</summary>
static class CalendarPage
{
    /// <param name="today">Which day of the month it is.</param>
    /// <param name="won">So many days from the first on.</param>
    public static Action<Stage> With(int today, int won) => stage =>
    {
        (stage.App.Options.TimeProvider as ManualTime)?.Set(new(1970, 3, today, 9, 0, 0, TimeSpan.Zero));
        Preferences.Current.Delete("challengeCalendar");
        Preferences.Current.SetInt("Pass.hasSeenFtueEver", 1);
        StartPage.Game(9)(stage);
        GameData.Instance.SetCurId(10, saveToCloud: false);
        for (var day = 1; day <= won; day++)
        {
            ChallengeManager.Instance.OnChallengeBegin(day, out _);
            ChallengeManager.Instance.OnChallengeComplete();
        }
        stage.App.Run(2f);
        GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, EFuncType.kLogin);
        stage.App.Run(3f);
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_SWITCH, EFuncType.kChallenge);
        StartPage.CloseWindows();
    };
}
