using Game;

namespace Gallery;

/// <summary>The event in which screws carry things for pinatas, in the running game.</summary>
static class ChasePage
{
    /// <summary>Its badge, after so many things were collected.</summary>
    public static Action<Stage> Lobby(ChaseManager.EChaseTheme theme, int collected = 0) => stage =>
    {
        StartPage.AskForNoRating();
        Preferences.Current.SetInt("Pass.hasSeenFtueEver", 1);
        StartPage.Game(12)(stage);
        var chase = StartPage.Find<ChaseManager>();
        chase.SetEventConfig(theme, isGmTest: true);
        chase.TryPopupChase();
        chase.AddChaseBooster(collected);
        stage.App.Run(1f);
        StartPage.Find<IPopupSystem>().CloseAllPopups();
    };

    /// <summary>A level with things on so many screws that some are in sight.</summary>
    public static Action<Stage> Level(ChaseManager.EChaseTheme theme) => stage =>
    {
        Lobby(theme)(stage);
        StartPage.Find<BankManager>().SetOpened();
        StartPage.EnterLevel(stage);
        StartPage.Find<ScrewInteractionController>().CreateChaseScrews(12);
        stage.App.Run(2f);
    };

    /// <summary>What is lost with the level.</summary>
    public static void Lost(Stage stage)
    {
        Level(ChaseManager.EChaseTheme.kPinataFlower)(stage);
        StartPage.Find<IPopupSystem>().ShowPopup(new("CoreGameplay/level_lose"));
    }
}
