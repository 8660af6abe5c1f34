using Runtime;

namespace Game;

/// <summary>
/// Leads from one screen to the next: whoever wants to play the level that the player has chosen, the one after it, or to go
/// back to the lobby publishes that, and the play scene is opened anew for it.
/// </summary>
public sealed class GameManager(ISceneLoadingService scenes) : Mediator(nameof(GameManager))
{
    public override void OnRegister()
    {
        GameCtxEvtManager.AddEvtListener(NotificationHotfix.TRY_NEXT, OnTryNext);
        GameCtxEvtManager.AddEvtListener(NotificationHotfix.TRY_AGAIN, OnTryAgain);
        GameCtxEvtManager.AddEvtListener(NotificationHotfix.TRY_BACK, OnTryBack);
    }

    public override void OnRemove()
    {
        GameCtxEvtManager.RemoveEvtListener(NotificationHotfix.TRY_NEXT, OnTryNext);
        GameCtxEvtManager.RemoveEvtListener(NotificationHotfix.TRY_AGAIN, OnTryAgain);
        GameCtxEvtManager.RemoveEvtListener(NotificationHotfix.TRY_BACK, OnTryBack);
    }

    void OnTryNext(object? _)
    {
        GameData.Instance.SetFlowParams(GameData.Instance.CurId, ELevelMode.kNormal, VsqSource.main_level, triggeredBy: null);
        Reload(EAreaEnterType.Level, EFuncType.kLogin);
    }

    void OnTryAgain(object? _) => Reload(EAreaEnterType.Level, EFuncType.kLogin);

    void OnTryBack(object? target) => Reload(EAreaEnterType.Home, target as EFuncType? ?? EFuncType.kLogin);

    void Reload(EAreaEnterType enterType, EFuncType funcType)
    {
        AreaMgr.Instance.SetEnter(enterType, funcType);
        scenes.LoadScene(SceneNameConstants.AREA, OnSceneLoaded);
    }

    static void OnSceneLoaded()
    {
        // The lobby first: it answers a window that closes with its next one.
        if (ScopeRegistry.Instance.TryResolveInScope<HomeManager>(LobbyUiInstaller.SCOPE_NAME, out var home))
            home.CloseAllOtherUI();
        UIManager.Instance.CloseAll();
        AreaMgr.Instance.OnSceneLoaded();
    }
}
