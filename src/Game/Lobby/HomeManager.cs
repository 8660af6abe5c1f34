using Runtime;

namespace Game;

/// <summary>Knows whether the player is in the lobby, and tells when they come and go.</summary>
public sealed class HomeManager : IDisposable
{
    readonly ILevelPreview? _levelPreview;
    readonly GameplayContext _gameplayContext;
    readonly IPopupSystem _popupSystem;
    readonly LobbyUIController _lobbyUIController;
    readonly CalendarUIController _calendarUIController;
    readonly GameAdManager _gameAdManager;

    public HomeManager(
        GameplayContext gameplayContext, IPopupSystem popupSystem, LobbyUIController lobbyUIController, CalendarUIController calendarUIController,
        GameAdManager gameAdManager, ILevelPreview? levelPreview = null)
    {
        (_levelPreview, _gameplayContext, _popupSystem, _gameAdManager) = (levelPreview, gameplayContext, popupSystem, gameAdManager);
        (_lobbyUIController, _calendarUIController) = (lobbyUIController, calendarUIController);
        gameplayContext.LevelStarted += OnExit;
    }

    public event Action? EnteredHome;
    public event Action? ExiteddHome;

    public bool IsEntered { get; private set; }

    /// <summary>Enters the lobby unless the play scene opened for a level. Wherever the player was before, they aren't there any more.</summary>
    public void AttemptEnterHome()
    {
        OnExit();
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
        HideContent();
        App.Current.Journal.Tell(ExiteddHome, static exited => exited());
    }

    /// <summary>Closes the lobby's content, and whatever lies over it.</summary>
    public void CloseAllOtherUI()
    {
        // First, or the lobby's next window would take the place of one that is closed here.
        HideContent();
        _popupSystem.CloseAllPopups();
        UIManager.Instance.CloseUI(ShopMediator.s_view);
        UIManager.Instance.CloseUI(ShopPageMediator.s_view);
        UIManager.Instance.CloseUI(BaseSettingMediator.s_view);
        UIManager.Instance.CloseUI(FailMediator.s_view);
        UIManager.Instance.CloseUI(WeeklyMediator.s_view);
        UIManager.Instance.CloseUI(DailyMediator.s_view);
        UIManager.Instance.CloseUI(ThemeMediator.s_view);
    }

    public void Dispose() => _gameplayContext.LevelStarted -= OnExit;

    void HideContent()
    {
        _calendarUIController.Hide();
        _lobbyUIController.Hide();
    }
}
