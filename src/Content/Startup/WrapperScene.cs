using Game;
using Runtime;

namespace Content;

/// <summary>What everything after the start shares, for the whole run: services and the canvases of popups, lobby and guidance.</summary>
sealed class WrapperScene : IBundleAuthor
{
    public void Pack(Package package)
    {
        var (lobby, bind) = LobbyScreen.Make();
        package.Bundle("start").AddScene(
            SceneNameConstants.WRAPPER, Services(bind), PopupCanvas.Make(), GuidanceOverlay.Make(), LobbyBackground.Make(), lobby.Object, Waiting());
    }

    // The first of its scene: what follows gets its services from here.
    static SceneObject Services(Action<LobbyUiInstaller> bindLobby)
    {
        var services = SceneObject.Dormant("services");
        services.Add<LobbyUiInstaller>(installer =>
        {
            installer._rewardViewVariantProvider = RewardWidgets.Variants();
            bindLobby(installer);
        });
        services.Add<GameplayInstaller>();
        services.Add<VireoInstaller>();
        services.Add<WrapperSceneController>();
        return services;
    }

    /// <summary>Covers the screen, over all windows, while the player has to wait.</summary>
    static SceneObject Waiting()
    {
        var cover = SceneObject.Dormant("waiting", new RectTransform());
        cover.Layer = UIRoot2d.RenderLayer;
        cover.Add<Canvas>(canvas => canvas._sortingOrder = 20_000);
        var sheet = cover.AddChild("sheet", RectTransform.Filling());
        sheet.AddBackdrop(0.55f);
        sheet.Add<CanvasGroup>();
        sheet.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Appearing), true));
        sheet.AddPicture("screw", 150).Object.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (Art.Once(Turning), true));
        cover.Add<LoaderView>(view => view._go = sheet);
        cover.Add<NotchMaskView>();
        return cover;
    }

    // A short wait would only be a flash.
    static AnimatorController Appearing() => new AnimatorController("waiting")
        .State(new AnimationClip("Appear").Fade("", new(0, 0), new(0.25f, 0), new(0.5f, 1)));

    static AnimatorController Turning() => new AnimatorController("turning")
        .State(new AnimationClip("Turn").Turn("", new(0, default), new(0.9f, new(0, 0, -360), Ease.InOutSine)).Loop());
}
