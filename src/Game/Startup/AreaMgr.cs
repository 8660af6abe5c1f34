using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Decides what the play scene opens with, the lobby or a level, and keeps the play table while no level screen has it.</summary>
public sealed class AreaMgr : SingletonSceneBehaviorAutoCreateNoDestroy<AreaMgr>
{
    /// <summary>New players begin in the level; the lobby opens with this one.</summary>
    internal const int FirstLevelWithLobby = 3;

    /// <summary>The start picture covers the making of the first board, but not for longer.</summary>
    const float BoardPatience = 5f;

    /// <summary>Far from everything that a camera shows.</summary>
    static readonly Vector3 s_storage = new(0, 1500, 0);

    StopwatchRegistry? _stopwatchRegistry;
    CommonAnalyticsBlackboard? _commonAnalyticsBlackboard;

    public EAreaEnterType CurrentEnterType { get; private set; }

    /// <summary>Which of the lobby's contents is wanted.</summary>
    public EFuncType FuncType { get; private set; } = EFuncType.kLogin;

    static GameData Player => GameData.Instance;

    public void Construct(StopwatchRegistry stopwatchRegistry, CommonAnalyticsBlackboard commonAnalyticsBlackboard) =>
        (_stopwatchRegistry, _commonAnalyticsBlackboard) = (stopwatchRegistry, commonAnalyticsBlackboard);

    /// <summary>What the play scene opens with the next time.</summary>
    public void SetEnter(EAreaEnterType enterType, EFuncType funcType) => (CurrentEnterType, FuncType) = (enterType, funcType);

    /// <summary>The play scene stands for the first time.</summary>
    public void OnAppStartup()
    {
        var isNew = Player.CurId < FirstLevelWithLobby;
        SetEnter(isNew ? EAreaEnterType.Level : EAreaEnterType.Home, EFuncType.kLogin);
        if (isNew)
            Player.SetFlowParams(Player.CurId, ELevelMode.kNormal, VsqSource.main_screen, triggeredBy: null);
        Player.IsLoginPopUpEnabled = false;
        SetDesktopLocation(AssetBundleManager.Create("Level", "Desktop")?.Transform);
        OnSceneLoaded();
        FinishWithBoard(isNew).Forget();
    }

    /// <summary>The play scene stands anew, before its first frame.</summary>
    public void OnSceneLoaded()
    {
        if (ScopeRegistry.Instance.TryResolveInScope<ILevelManager>(GameplayInstaller.SCOPE_NAME, out var levels))
            OnEnter(levels);
    }

    public void OnEnter(ILevelManager levels)
    {
        _commonAnalyticsBlackboard?.LastScreen = CurrentEnterType == EAreaEnterType.Home ? SceneScreenTypes.LOBBY : SceneScreenTypes.LEVEL;
        if (CurrentEnterType == EAreaEnterType.Level)
            levels.OnEnter();
    }

    /// <summary>The player wants to play. The board behind the lobby is the way in, if it's the right one.</summary>
    public void EnterMainLevel(ILevelPreview levelPreview)
    {
        if (!levelPreview.StartPreviewLevel(Player.CurId, ELevelMode.kNormal))
            Player.GotoLevel(Player.CurId, ELevelMode.kNormal, VsqSource.main_screen);
    }

    /// <summary>Puts the play table away.</summary>
    public void SetDesktopLocation(Transform? desktop)
    {
        if (desktop == null)
            return;
        desktop.CustomSetParent(Transform);
        desktop.LocalPosition = s_storage;
    }

    async Task FinishWithBoard(bool isInLevel)
    {
        if (isInLevel && ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context))
        {
            var end = App.Current.Clock.RealNow + BoardPatience;
            await Frames.Until(() => context.IsStarted || App.Current.Clock.RealNow >= end, Life);
        }
        FinishAppStartup(!isInLevel);
    }

    void FinishAppStartup(bool isEnterHome)
    {
        Player.SetAppFirstflag();
        LoadingMediator.CloseLoading(() =>
        {
            Player.IsLoginPopUpEnabled = true;
            if (isEnterHome)
                CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOGIN_SHOW_POPUP);
        });
        ReportStartupTimes();
        CrossCtxEvtManager.PubEvt(CrossConst.SET_ANALYSIS_HTTP, UpdateInfo.ANALYSIS_HTTP);
    }

    void ReportStartupTimes()
    {
        if (_stopwatchRegistry is not { } watches)
            return;
        var total = watches.StopWatch(StopwatchConst.TOTAL_STARTUP);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"The game has started in {total} ms."));
        VsqAnalyticsMgr.Instance.ReportStartupTimes(total, watches.GetValue(StopwatchConst.AUTH_DURATION), watches.GetValue(StopwatchConst.FETCH_INITIAL_LEVEL_CONTENT),
            watches.GetValue(StopwatchConst.TOTAL_SYSTEM_BEGIN), watches.GetValue(StopwatchConst.VSQ_ANALYTICS_MANAGER));
    }
}
