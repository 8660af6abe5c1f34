using Game;

namespace Gallery;

/// <summary>The stamp card in the lobby, with some stamps that the player hasn't seen.</summary>
static class StampsPage
{
    public static Action<Stage> With(int stamps, int fullCards = 0) => stage =>
    {
        Preferences.Current.Delete("stampLocalData");
        StartPage.Game(12)(stage);
        var card = StartPage.Find<StampManager>();
        card.UseTestConfig();
        for (var i = 0; i < fullCards; i++)
        {
            card.OnStampCollected(card.GetCurrentTotalStamp(), default, "");
            card.ClaimCircle();
        }
        card.OnStampCollected(stamps, default, "");
        stage.App.Run(1f);
        StampMediator.Show(card);
    };

    /// <summary>A won level pays the card that was filled in it, before its own result.</summary>
    public static void Won(Stage stage)
    {
        Level(stage);
        var card = StartPage.Find<StampManager>();
        card.OnStampCollected(card.GetCurrentTotalStamp(), default, "");
        StartPage.Find<ILevelManager>().Over(success: true);
    }

    /// <summary>Locked boxes stand on the table, and coins are there for them.</summary>
    public static void Level(Stage stage)
    {
        Preferences.Current.Delete("stampLocalData");
        // A piggy bank that the player doesn't know would introduce itself.
        Preferences.Current.SetText("bankData", $$"""{"state": 1, "openDate": "{{stage.App.Clock.UtcNow:yyyy-MM-dd HH:mm:ss}}"}""");
        StartPage.Level(13)(stage);
        GameData.Instance.SetPropCount(EPropType.kGold, 5000, saveToCloud: false);
        StartPage.Find<StampManager>().UseTestConfig();
        stage.App.Run(4f);
    }
}
