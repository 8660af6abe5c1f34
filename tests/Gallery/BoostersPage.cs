using Game;
using Runtime;

namespace Gallery;

/// <summary>What a level sells, over its screen.</summary>
static class BoostersPage
{
    /// <summary>Once it's bought, the booster flies to its button.</summary>
    public static Action<Stage> Offer(EPropType type) => With(() => PropMediator.Show(type));

    /// <param name="videos">How many the player has watched for boxes in this level.</param>
    public static Action<Stage> Box(int videos) => With(() =>
    {
        RVCapMgr.Instance.Begin();
        RVCapMgr.Instance.ResetRVLimited();
        for (var i = 0; i < videos; i++)
            RVCapMgr.Instance.OnRVRewarded("Unlock_Box_Reward");
        UIManager.Instance.ShowUI(BoxMediator.s_view);
    });

    /// <summary>For a member, who may skip the video.</summary>
    public static void MembersBox(Stage stage) => With(() =>
    {
        GameData.Instance.SetCurId(40, saveToCloud: false);
        ScopeRegistry.Instance.TryResolveInScope<GameAdManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var adverts);
        adverts!.Begin();
        adverts.OnNoAdsVIPReward();
        UIManager.Instance.ShowUI(BoxMediator.s_view);
    })(stage);

    /// <summary>A level on a day on which boxes are on sale. The badge leads to the offer.</summary>
    public static void BoxSale(Stage stage)
    {
        StartPage.AskForNoRating();
        StartPage.Game(12)(stage);
        StartPage.Find<BankManager>().SetOpened();
        StartPage.EnterLevel(stage);
        GameData.Instance.SetPropCount(EPropType.kGold, 1250, saveToCloud: false);
        StartPage.Find<BoxesSaleManager>().UseTestConfig();
        stage.App.Run(3f);
    }

    /// <summary>A level begins for a player who has the timed box and the timed hole.</summary>
    public static void Timed(Stage stage)
    {
        StartPage.AskForNoRating();
        StartPage.Game(9)(stage);
        TimeLimitedBoostersManager.Instance.UseTestConfig();
        StartPage.EnterLevel(stage);
    }

    static Action<Stage> With(Action show) => LevelScreenPage.With(_ =>
    {
        GameData.Instance.SetPropCount(EPropType.kGold, 1250, saveToCloud: false);
        var services = new SceneObject("services");
        services.Add<ProjectInstaller>();
        services.Add<ClientInstaller>();
        services.Add<EngagementFeaturesInstaller>();
        services.Add<GameplayInstaller>();
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var level))
            level.SetLevelData(new());
        show();
    });
}
