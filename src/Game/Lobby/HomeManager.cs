using Runtime;

namespace Game;

/// <summary>Knows whether the player is in the lobby, and tells when they come and go.</summary>
public sealed class HomeManager : IDisposable
{
    readonly ILevelPreview? _levelPreview;
    readonly GameplayContext _gameplayContext;
    readonly IPopupSystem _popupSystem;
    readonly GameAdManager _gameAdManager;

    public HomeManager(GameplayContext gameplayContext, IPopupSystem popupSystem, GameAdManager gameAdManager, ILevelPreview? levelPreview = null)
    {
        (_levelPreview, _gameplayContext, _popupSystem, _gameAdManager) = (levelPreview, gameplayContext, popupSystem, gameAdManager);
        gameplayContext.LevelStarted += OnExit;
    }

    public event Action? EnteredHome;
    public event Action? ExiteddHome;

    public bool IsEntered { get; private set; }

    /// <summary>Enters the lobby unless the play scene opened for a level.</summary>
    public void AttemptEnterHome()
    {
        if (AreaMgr.Instance.CurrentEnterType == EAreaEnterType.Home)
            OnEnter();
    }

    public void OnEnter()
    {
        if (IsEntered)
            return;
        IsEntered = true;
        _gameAdManager.ShowBanner(false);
        _levelPreview?.Preview(false);
        CrossCtxEvtManager.PubEvt(CrossConst.HOME_START, null);
        App.Current.Journal.Tell(EnteredHome, static entered => entered());
    }

    public void OnExit()
    {
        if (!IsEntered)
            return;
        IsEntered = false;
        App.Current.Journal.Tell(ExiteddHome, static exited => exited());
    }

    /// <summary>Closes whatever lies over the lobby's content.</summary>
    public void CloseAllOtherUI() => _popupSystem.CloseAllPopups();

    public void Dispose() => _gameplayContext.LevelStarted -= OnExit;
}
