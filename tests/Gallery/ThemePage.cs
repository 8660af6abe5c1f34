using System.Globalization;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The map of a themed event with its menu, as the lobby opens it.</summary>
static class ThemePage
{
    public static Action<Stage> With(int group, int won, int lost = 0) => stage =>
    {
        StartPage.Game(9)(stage);
        stage.App.Run(3);
        // What the lobby shows by itself.
        UIManager.Instance.CloseAll();
        ThemeMgr.Instance.RefreshOpenActivity();
        var theme = ThemeMgr.Instance.Attributes.GetActivityByGroup(group)!;
        while (theme.GetCompleteCount() < won)
            theme.SetChallengeFinish();
        for (var i = 0; i < lost; i++)
            theme.AddChallengeCount();
        ThemeMgr.Instance.Active(theme);
    };

    /// <summary>A window of a season over the lobby, on a day of that season.</summary>
    /// <param name="day">After the player's first one.</param>
    public static Action<Stage> Window(UIInfo window, int day) => stage =>
    {
        Preferences.Current.SetText("services.firstDay", App.Current.Clock.UtcNow.AddDays(-day).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        ProductsPage.With(window)(stage);
    };

    /// <summary>The next level of the event, begun or at its end.</summary>
    public static Action<Stage> Level(int group, bool? isWon = null) => stage =>
    {
        StartPage.AskForNoRating();
        With(group, won: 3)(stage);
        ThemeMgr.Instance.GotoLevel();
        SpinWait.SpinUntil(() =>
        {
            stage.App.Step();
            return StartPage.Find<GameplayContext>() is { IsStarted: true, Mode: ELevelMode.kTheme };
        }, TimeSpan.FromSeconds(60));
        stage.App.Run(2);
        if (isWon != null)
            StartPage.Find<ILevelManager>().Over(isWon.Value);
    };
}
