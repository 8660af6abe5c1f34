using Game;

namespace Gallery;

/// <summary>What a level sells, over its screen.</summary>
static class BoostersPage
{
    /// <summary>Once it's bought, the booster flies to its button.</summary>
    public static Action<Stage> Offer(EPropType type) => LevelScreenPage.With(_ =>
    {
        var services = new SceneObject("services");
        services.Add<ProjectInstaller>();
        services.Add<ClientInstaller>();
        services.Add<GameplayInstaller>();
        GameData.Instance.SetPropCount(EPropType.kGold, 1250, saveToCloud: false);
        PropMediator.Show(type);
    });
}
