using System.Globalization;
using Content;
using Game;
using Runtime;

namespace Gallery;

/// <summary>The map of a themed event with its menu, as the lobby opens it.</summary>
static class ThemePage
{
    public static Action<Stage> With(int group, int won, int lost = 0) => stage =>
    {
        StartPage.Game(9)(stage);
        StartPage.CloseWindows(stage);
        ThemeMgr.Instance.RefreshOpenActivity();
        var theme = ThemeMgr.Instance.Attributes.GetActivityByGroup(group)!;
        while (theme.GetCompleteCount() < won)
            theme.SetChallengeFinish();
        for (var i = 0; i < lost; i++)
            theme.AddChallengeCount();
        ThemeMgr.Instance.Active(theme);
    };

    /// <summary>The album of the collections: one is played to its end, one is open.</summary>
    public static void Collections(Stage stage)
    {
        With(1, won: 3)(stage);
        var collections = ThemeMgr.Instance.GetCollectionActivities();
        for (var i = 0; i < collections[1].GetAreaCount(); i++)
            collections[1].SetChallengeFinish();
        collections[2].SetActivityPurchased();
        UIManager.Instance.ShowUI(CollectionsMediator.s_view);
    }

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
        stage.Await(static () => StartPage.Find<GameplayContext>() is { IsStarted: true, Mode: ELevelMode.kTheme });
        stage.App.Run(2);
        if (isWon != null)
            StartPage.Find<ILevelManager>().Over(isWon.Value);
    };

    /// <summary>The entrance and the bar of a level in the dress of each season, and of any other event.</summary>
    public static void Widgets(Stage stage)
    {
        StartPage.Game(9)(stage);
        StartPage.CloseWindows(stage);
        var place = UIRoot2d.Instance!.GetLayer(UILayer.HighLayer).Object;
        place.AddBackdrop();
        var y = 440;
        foreach (var group in new[] { 1, 6, 11, 12, 13 })
        {
            var theme = ThemeMgr.Instance.Attributes.GetActivityByGroup(group);
            var entrance = place.AddSpot(0, y).AddThemeEntrance();
            entrance.Refresh(theme, static () => { });
            entrance.SetTime(30, 5);
            var bar = place.AddChild("bar", RectTransform.At(0, y - 84, 300, 46)).AddThemeBar();
            bar.Refresh(theme, level: 7);
            bar.SetProgress(0.756f, tween: true);
            y -= 210;
        }
    }
}
