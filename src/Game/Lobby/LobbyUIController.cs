using Runtime;

namespace Game;

/// <summary>Runs the lobby's home screen: the way into the next level, and the windows that open by themselves, one after the other.</summary>
public sealed class LobbyUIController : IDisposable
{
    const int Hard = 2;

    readonly BadgeSpawner _badgeSpawner;
    readonly ILevelPreview _levelPreview;
    readonly IPopupSystem _popupSystem;
    readonly LobbyPopups _popups;
    readonly LobbyView _view;

    /// <summary>What's still to come in this visit.</summary>
    Queue<Func<Action, bool>> _popupActions = [];

    readonly LobbyVisit _visit = new();

    bool _eventsRegistered;

    public LobbyUIController(BadgeSpawner badgeSpawner, ILevelPreview levelPreview, IPopupSystem popupSystem, LobbyPopups popups, LobbyView view)
    {
        (_badgeSpawner, _levelPreview, _popupSystem, _popups, _view) = (badgeSpawner, levelPreview, popupSystem, popups, view);
        view.Initialize();
        view.SettingsPressed += GotoSetting;
        view.StartPressed += OnClickStart;
    }

    /// <summary>No window of this visit is left to open by itself, and others may.</summary>
    public bool HasCompletedAutopopupQueue { get; private set; }

    static GameData Player => GameData.Instance;

    public void Show(bool waitForDelay, bool isTransition) => _visit.Begin(waitForDelay, () =>
    {
        RegisterEvents();
        _view.Show(isTransition);
        InitUI();
    });

    public void Hide()
    {
        _visit.End();
        UnregisterEvents();
        _popupActions.Clear();
        HasCompletedAutopopupQueue = false;
        _view.Hide();
    }

    public void Dispose()
    {
        _visit.End();
        UnregisterEvents();
        _popupActions.Clear();
        _view.SettingsPressed -= GotoSetting;
        _view.StartPressed -= OnClickStart;
        _view.Cleanup();
    }

    void InitUI()
    {
        _view.RefreshLevel(Player.CurId, IsHard(Player.GetCurConfigId()));
        ThemeMgr.Instance.RefreshOpenActivity();
        _view.ShowProgressBar();
        InitializePopups();
        ShowPopup();
    }

    static bool IsHard(int configId) => ConfigPool.Get<ConfigTables.LevelConfig>().GetLevelByID(configId)?.Difficulty == Hard;

    void InitializePopups()
    {
        HasCompletedAutopopupQueue = false;
        _popupActions = new(_popups.All);
    }

    /// <summary>Opens the next window, unless the start picture still covers the lobby: who takes that away calls again.</summary>
    void ShowPopup()
    {
        if (!Player.IsLoginPopUpEnabled)
            return;
        // Taken out first: a window with nothing to say calls back at once, and so comes here again.
        while (_popupActions.TryDequeue(out var popup))
            if (TakesTurn(popup))
                return;
        CompleteAutopopupQueue();
    }

    bool TakesTurn(Func<Action, bool> popup)
    {
        var (isOpen, visit) = (false, _popupActions);
        App.Current.Journal.Guard(() => isOpen = popup(GoOn));
        return isOpen;

        // Whatever closes late, after the player has left and come back, has nobody who waits for it.
        void GoOn()
        {
            if (visit == _popupActions)
                PopupNext();
        }
    }

    static void PopupNext() => CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOGIN_SHOW_POPUP);

    void CompleteAutopopupQueue()
    {
        if (HasCompletedAutopopupQueue)
            return;
        HasCompletedAutopopupQueue = true;
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOBBY_AUTOPOPUP_QUEUE_COMPLETED);
    }

    void GotoSetting() => _popupSystem.ShowPopup(new SettingsPopupData(SettingsPopup.Address)).Forget();

    void OnClickStart()
    {
        Leave();
        AreaMgr.Instance.EnterMainLevel(_levelPreview);
    }

    void Leave()
    {
        _view.Leave();
        _badgeSpawner.PlayTransitionToLevel();
    }

    void RegisterEvents()
    {
        if (_eventsRegistered)
            return;
        _eventsRegistered = true;
        CrossCtxEvtManager.AddEvtListener(CrossConst.LOGIN_REWARD, FlyReward);
        CrossCtxEvtManager.AddEvtListener(CrossConst.LOGIN_OUT, OnLoginOut);
        CrossCtxEvtManager.AddEvtListener(CrossConst.PLAY_ROOM_EFFECT, PlayRoomEffect);
        CrossCtxEvtManager.AddEvtListener(CrossConst.DAY_CHANGED, OnDayChanged);
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.LOGIN_SHOW_POPUP, ShowPopup);
    }

    void UnregisterEvents()
    {
        if (!_eventsRegistered)
            return;
        _eventsRegistered = false;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LOGIN_REWARD, FlyReward);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.LOGIN_OUT, OnLoginOut);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PLAY_ROOM_EFFECT, PlayRoomEffect);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.DAY_CHANGED, OnDayChanged);
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.LOGIN_SHOW_POPUP, ShowPopup);
    }

    void FlyReward(object? rewards) => _view.PlayRewards((rewards as LoginRewardEvent)?.datas);

    // Windows over the lobby lead into the level as well.
    void OnLoginOut(object? _) => Leave();

    void PlayRoomEffect(object? _) => _view.PlayRoomEffect(GameData.Instance.ParseRoomProgress(GameData.Instance.CurId - 1).Room?.Name);

    static void OnDayChanged(object? _) => ThemeMgr.Instance.RefreshOpenActivity();
}
