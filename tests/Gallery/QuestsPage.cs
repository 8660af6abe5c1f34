using Game;
using Runtime;
using Services;

namespace Gallery;

/// <summary>The daily quests in the lobby, on a day on which some of them are done.</summary>
static class QuestsPage
{
    const int Level = 9;

    /// <summary>One task is claimed, one waits for it, one is under way.</summary>
    public static void Tasks(Stage stage) => Open(tickets: 21)(stage);

    /// <summary>The next task fills the bar up to two chests.</summary>
    public static void Chests(Stage stage) => Open(tickets: 6)(stage);

    /// <summary>While there is no bar of the week.</summary>
    public static void TasksAlone(Stage stage)
    {
        LocalConfig.Current.Set("WeeklyQuests_FF", "false");
        Open(tickets: 0)(stage);
    }

    public static void Info(Stage stage)
    {
        Open(tickets: 0)(stage);
        StartPage.Find<IPopupSystem>().ShowPopup(new("DailyQuest/Info")).Forget();
    }

    /// <summary>A task is done in the middle of a level, and the badge says so.</summary>
    public static void InLevel(Stage stage)
    {
        StartPage.Level(Level)(stage);
        stage.App.Run(2f);
        CrossCtxEvtManager.PubEvt(CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor1] = 50 });
    }

    public static Action<Stage> OfDay(int day) => Open(tickets: 0, day);

    static Action<Stage> Open(int tickets, int day = 0) => stage =>
    {
        // The days are counted from here.
        SavedRecord.Save("daily_quest_data", new { FirstDailyDeadline = stage.App.Clock.UtcNow.UtcDateTime.Date.AddHours(12 - 24 * day) });
        StartPage.Game(Level)(stage);
        StartPage.CloseWindows(stage);
        var quests = StartPage.Find<DailyQuestManager>();
        if (tickets > 0)
            EarnedRewards.TryGive("gallery", [new(DailyQuestWeeklyBar.DAILY_TICKET_KEY, tickets)]);
        quests.WeeklyBar?.HandOutChest();
        CrossCtxEvtManager.PubEvt(CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [EScrewType.kColor1] = 17 });
        for (var i = 0; i < 3; i++)
            CrossCtxEvtManager.PubEvt(CrossConst.LEVEL_RESULT, new LevelFinishContext(IsSuccess: true, Attempts: 1));
        quests.ClaimTaskReward(quests.Handlers[0].GetTask());
        StartPage.Find<IPopupSystem>().ShowPopup(new("DailyQuest/Popup")).Forget();
    };
}
