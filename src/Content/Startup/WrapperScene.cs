using Game;

namespace Content;

/// <summary>What everything after the start shares, for the whole run: services and the canvases of popups, lobby and guidance.</summary>
sealed class WrapperScene : IBundleAuthor
{
    public void Pack(Package package) => package.Bundle("start").AddScene(SceneNameConstants.WRAPPER, Services(), PopupCanvas.Make(), GuidanceOverlay.Make());

    // The first of its scene: what follows gets its services from here.
    static SceneObject Services()
    {
        var services = SceneObject.Dormant("services");
        services.Add<LobbyUiInstaller>();
        services.Add<GameplayInstaller>();
        services.Add<WrapperSceneController>();
        return services;
    }
}
