using Game;
using Runtime;

namespace Gallery;

/// <summary>The tasks of the week in the lobby.</summary>
static class WeeklyPage
{
    /// <summary>Two tasks are done since the player last looked, and their stars reach a chest.</summary>
    public static void Tasks(Stage stage) => Open(seen: 0, isNew: true)(stage);

    /// <summary>The last chest but one has been opened, and nothing is new.</summary>
    public static void Late(Stage stage) => Open(seen: 4, isNew: false)(stage);

    public static void Info(Stage stage)
    {
        Open(seen: 0, isNew: false)(stage);
        UIManager.Instance.ShowUI(WeeklyTipMediator.s_view);
    }

    static Action<Stage> Open(int seen, bool isNew) => stage =>
    {
        Preferences.Current.Delete("weeklyTasks");
        StartPage.Game(12)(stage);
        StartPage.Find<BankManager>().SetOpened();
        stage.App.Run(3f);
        // What the lobby shows by itself.
        UIManager.Instance.CloseAll();
        var weekly = StartPage.Find<WeeklyManager>();
        weekly.AddTaskProgress(EWeeklyTaskType.kCompleteLevel, 7);
        EWeeklyTaskType[] early = [EWeeklyTaskType.kUseAddHole, EWeeklyTaskType.kUseCleanScrews, EWeeklyTaskType.kRemoveBox, EWeeklyTaskType.kUseRefreshScrews];
        foreach (var type in early.Take(seen))
            weekly.AddTaskProgress(type, 1000);
        while (weekly.Chests.Open() != null) { }
        weekly.SeeProgress();
        if (isNew)
        {
            weekly.AddTaskProgress(EWeeklyTaskType.kUseAddHole, 2);
            weekly.AddTaskProgress(EWeeklyTaskType.kRemoveBox, 150);
            weekly.AddTaskProgress(EWeeklyTaskType.kUseContinue, 2);
        }
        WeeklyMediator.Show(weekly);
    };
}
