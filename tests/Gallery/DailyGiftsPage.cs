using System.Globalization;
using Game;
using Runtime;

namespace Gallery;

/// <summary>What the lobby has for players who come back: the next day, or after a long time.</summary>
static class DailyGiftsPage
{
    /// <summary>Taps take the gift, or open the next day with it.</summary>
    /// <param name="day">From 1.</param>
    public static Action<Stage> On(int day) => stage =>
    {
        SavedRecord.Save(DailyLoginManager.DAILY_LOGIN_DATA_KEY, new { Index = day - 2, Date = "" });
        StartPage.Game(12)(stage);
        StartPage.Find<BankManager>().SetOpened();
        stage.App.Run(3f);
        // What the lobby shows by itself.
        UIManager.Instance.CloseAll();
        Open();
    };

    /// <summary>Today's was taken already.</summary>
    public static void Taken(Stage stage)
    {
        On(4)(stage);
        UIManager.Instance.CloseAll();
        StartPage.Find<DailyLoginManager>().DoDailySignIn(static _ => { });
        stage.App.Run(1f);
        Open();
    }

    public static void AfterAWeek(Stage stage)
    {
        Preferences.Current.SetText("LastSessionExitTime", stage.App.Clock.UtcNow.AddDays(-8).ToString("O", CultureInfo.InvariantCulture));
        StartPage.Game(12)(stage);
        stage.App.Run(3f);
    }

    static void Open() => StartPage.Find<BadgesController>().GetBadgeData(DailyLoginManager.BADGE_ADDRESS)!.Clicked!();
}
