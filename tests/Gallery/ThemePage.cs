using System.Globalization;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The map of a themed event with its menu, as the lobby opens it.</summary>
static class ThemePage
{
    public static Action<Stage> With(int group, int won) => stage =>
    {
        StartPage.Game(9)(stage);
        stage.App.Run(3);
        // What the lobby shows by itself.
        UIManager.Instance.CloseAll();
        ThemeMgr.Instance.RefreshOpenActivity();
        var theme = ThemeMgr.Instance.Attributes.GetActivityByGroup(group)!;
        while (theme.GetCompleteCount() < won)
            theme.SetChallengeFinish();
        ThemeMgr.Instance.Active(theme);
    };

    /// <summary>A window of a season over the lobby, on a day of that season.</summary>
    /// <param name="day">After the player's first one.</param>
    public static Action<Stage> Window(UIInfo window, int day) => stage =>
    {
        Preferences.Current.SetText("services.firstDay", App.Current.Clock.UtcNow.AddDays(-day).ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        ProductsPage.With(window)(stage);
    };
}
