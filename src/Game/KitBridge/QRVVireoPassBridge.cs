using Kit;
using Runtime;

namespace Game;

/// <summary>
/// Fits the season pass into the game: leads new players to it, opens its windows in the lobby, and pays out what a season
/// still owes. Each of its windows in the lobby calls back, also when it doesn't come.
/// </summary>
public sealed class QRVVireoPassBridge : IAnalyticsEventStatsFiller, IDisposable
{
    const string SEASON_START_TRIGGER_ID = "pass_start";
    const string UNCLAIMED_TRIGGER_ID = "pass_unclaimed";
    const string PASS_OPEN_TRIGGER_ID = "Pass_open";
    const string LAST_SEEN_SEASON_ID_PREF = "QRVVireoPassBridge.LastSeenSeasonId";
    const string TRACKED_SEASON_ID_PREF = "QRVVireoPassBridge.TrackedSeasonId";
    const string BONUS_REWARD_POPUP_SUFFIX = "/bonus_reward_popup";

    /// <summary>How long the pass's button and its windows may take to come.</summary>
    const float PatienceSeconds = 2f;

    static readonly Vector3 s_handOffset = new(-0.25f, -0.25f, 0f);

    readonly PassBadge _badge;
    readonly LobbyCanvas _lobbyCanvas;
    readonly IPopupSystem _popupSystem;
    readonly FtueViewController _ftueViewController;
    readonly GameplayContext _gameplayContext;
    readonly LevelRest _levelRest = new();
    bool _isFtueVisible;

    /// <summary>A season has run since the program started, and its end wasn't dealt with.</summary>
    bool _wasSeasonActive;

    public QRVVireoPassBridge(
        PassBadge badge, LobbyCanvas lobbyCanvas, IPopupSystem popupSystem, FtueViewController ftueViewController, GameplayContext gameplayContext,
        IRewardIconProvider icons)
    {
        (_badge, _lobbyCanvas, _popupSystem, _ftueViewController, _gameplayContext) = (badge, lobbyCanvas, popupSystem, ftueViewController, gameplayContext);
        icons.RegisterCusomValue(PassRewardAction.Type, "pass-default/icon");
        badge.Clicked += OnBadgeClicked;
        gameplayContext.LevelStarted += HideFtue;
        PassBridgeEvents.MainWindowClosedEvent += OnMainClosed;
    }

    public bool Began { get; private set; }

    /// <summary>The player has come to the pass and has never used it: the lobby leads them there.</summary>
    public bool HasFtue => IsNew && _badge.View.Exists();

    static QuorvinVireo Kit => QuorvinVireo.Api;
    static Pass Pass => Kit.Pass();
    static Preferences Stored => Preferences.Current;

    static bool IsNew => Pass.IsEnabled && Pass.IsSeasonActive() && Pass.IsUnlocked && !Pass.IsAfterFtue();

    /// <summary>At its first screen, which has the button of the pass.</summary>
    static bool IsInLobby =>
        ScopeRegistry.Instance.TryResolveInScope<HomeManager>(LobbyUiInstaller.SCOPE_NAME, out var home) && home.IsEntered
        && ScopeRegistry.Instance.TryResolveInScope<LobbyContentController>(LobbyUiInstaller.SCOPE_NAME, out var content) && content.ActiveContent == ELobbyContentId.Home;

    /// <summary>Nothing lies over it, and nothing is about to come by itself.</summary>
    bool IsLobbyAtRest =>
        ScopeRegistry.Instance.TryResolveInScope<LobbyUIController>(LobbyUiInstaller.SCOPE_NAME, out var lobby) && lobby.HasCompletedAutopopupQueue &&
        !IsCovered && !Kit.IsBusy();

    bool IsCovered => _popupSystem.IsAnyPopupOpen() || UIManager.Instance.StackUI.Count > 0 || Kit.IsWindowShown();

    /// <summary>The season that counts for what is owed: the running one, or the last one.</summary>
    static string TrackedSeasonId
    {
        get
        {
            if (Pass.SeasonId() is not { } running)
                return Stored.GetText(TRACKED_SEASON_ID_PREF) is { Length: > 0 } last ? last : Pass.LastKnownSeasonId();
            Stored.SetText(TRACKED_SEASON_ID_PREF, running);
            return running;
        }
    }

    /// <summary>Called when the kit has started.</summary>
    public void Begin()
    {
        if (Began)
            return;
        Began = true;
        _badge.Begin();
        QvoCoreApi.FireTrigger(Kit, PASS_OPEN_TRIGGER_ID);
        Pass.SyncFtueSuppression();
        VsqAnalyticsMgr.Instance.RegisterEventStatsFiller(this);
        if (!Pass.IsInitialized)
            return;
        Pass.SetKeyParent(_lobbyCanvas.MiddleCenter);
        Pass.SetLevel(GameData.Instance.WonLevels);
        Pass.SubscribeToUnlock(_badge.Refresh);
        PassBridgeEvents.MilestoneClaimedEvent += _badge.Refresh;
        PassBridgeEvents.BonusMilestoneClaimedEvent += _badge.Refresh;
        PassBridgeEvents.TierPurchasedEvent += _badge.Refresh;
        PassBridgeEvents.PointsUpdatedEvent += OnPointAdded;
        Kit.Broadcaster.Add<PassKeysCollectedEvent>(OnPassKeysCollected);
        Kit.Broadcaster.Add<PassWidgetCreatedEvent>(OnWidgetCreated);
        VireoTick.TickEvent += OnTick;
        if (Pass.IsSeasonActive())
            DebugPanel.AddLines("Season pass", AddDebugLines);
    }

    /// <summary>Gives the player what an ended season owes for its milestones.</summary>
    /// <param name="next">Called when the window has closed.</param>
    /// <returns>False when nothing is owed.</returns>
    public bool ShowUnclaimedRewards(Action next)
    {
        if (!Pass.IsInitialized || !Pass.HasClaimableUnclaimedRewards(TrackedSeasonId))
            return false;
        ShowWindow(UNCLAIMED_TRIGGER_ID, next).Forget();
        return true;
    }

    /// <summary>Opens the bonus bank of an ended season.</summary>
    /// <inheritdoc cref="ShowUnclaimedRewards"/>
    public bool ShowUnclaimedBonus(Action next)
    {
        if (!Pass.IsInitialized || !Pass.HasClaimableBonus(TrackedSeasonId))
            return false;
        var theme = Pass.ThemeId(TrackedSeasonId) is { Length: > 0 } own ? own : Pass.FallbackThemeId(TrackedSeasonId);
        if (string.IsNullOrEmpty(theme))
            return false;
        ShowBonus(VireoUtil.GetThemeName(EFeature.Pass, theme) + BONUS_REWARD_POPUP_SUFFIX, next).Forget();
        return true;
    }

    /// <summary>Welcomes the player to a new season. Their first one needs no welcome.</summary>
    /// <inheritdoc cref="ShowUnclaimedRewards"/>
    public bool ShowSeasonStartPopup(Action next)
    {
        if (!Pass.IsInitialized || !Pass.IsEnabled || !Pass.IsSeasonActive() || Pass.IsSeasonPassStartedSent())
            return false;
        var (season, last) = (Pass.SeasonId()!, Stored.GetText(LAST_SEEN_SEASON_ID_PREF));
        if (last == "")
            last = Pass.LegacySeasonId();
        Stored.SetText(LAST_SEEN_SEASON_ID_PREF, season);
        if (last == "" || last == season)
            return false;
        ShowWindow(SEASON_START_TRIGGER_ID, next).Forget();
        return true;
    }

    /// <summary>Leads a player to the pass who has never used it.</summary>
    /// <inheritdoc cref="ShowUnclaimedRewards"/>
    public bool ShowFtue(Action next)
    {
        if (!IsNew)
            return false;
        TriggerFtue(next).Forget();
        return true;
    }

    public void FillEventStats(IDictionary<string, object?> stats) =>
        stats["season_pass"] = !Pass.IsInitialized || !Pass.IsEnabled || !Pass.IsSeasonActive() ? null : new Dictionary<string, object?>
        {
            ["season_pass_event_id"] = Pass.SeasonId(),
            ["season_pass_segment"] = Pass.SeasonSegment(),
            ["season_pass_milestones_target"] = Pass.MilestonesCount(),
            ["season_pass_milestones_completed"] = Pass.MilestonesUnlockedCount(),
        };

    public void Dispose()
    {
        _badge.Clicked -= OnBadgeClicked;
        _gameplayContext.LevelStarted -= HideFtue;
        PassBridgeEvents.MainWindowClosedEvent -= OnMainClosed;
        Pass.UnsubscribeFromUnlock(_badge.Refresh);
        PassBridgeEvents.MilestoneClaimedEvent -= _badge.Refresh;
        PassBridgeEvents.BonusMilestoneClaimedEvent -= _badge.Refresh;
        PassBridgeEvents.TierPurchasedEvent -= _badge.Refresh;
        PassBridgeEvents.PointsUpdatedEvent -= OnPointAdded;
        Kit.Broadcaster.Remove<PassKeysCollectedEvent>(OnPassKeysCollected);
        Kit.Broadcaster.Remove<PassWidgetCreatedEvent>(OnWidgetCreated);
        VireoTick.TickEvent -= OnTick;
    }

    static void AddDebugLines(IDebugPanel panel)
    {
        panel.CreateDebugButton("+1 key", static () => Pass.AddDebugPoints(1));
        panel.CreateDebugButton("+40 key", static () => Pass.AddDebugPoints(40));
    }

    /// <summary>Lets the kit bring a window. Whether one comes is its own affair.</summary>
    static async Task ShowWindow(string triggerId, Action next)
    {
        QvoCoreApi.FireTrigger(Kit, triggerId);
        await Frames.Until(static () => !Kit.IsBusy());
        next();
    }

    async Task ShowBonus(string popup, Action next)
    {
        var coins = Pass.GetClaimableBonusPreviewAmount(TrackedSeasonId);
        // Without its chest the bonus comes as it is.
        if (!await _popupSystem.ShowPopup(new BonusBankRewardScreenPopupData(popup, _ => Claim(), coins, Consts.LOBBY)))
            Claim();

        void Claim()
        {
            Pass.ClaimBonus(TrackedSeasonId);
            next();
        }
    }

    async Task TriggerFtue(Action next)
    {
        var end = App.Current.Clock.RealNow + PatienceSeconds;
        await Frames.Until(() => _badge.View.Exists() || !IsInLobby || App.Current.Clock.RealNow > end);
        // Whoever has opened something meanwhile reads it first.
        await Frames.Until(() => !IsCovered || !IsInLobby);
        // Why the button is missing was told by the kit.
        if (_badge.View.OrNull() is { } badge && IsInLobby)
        {
            _isFtueVisible = true;
            _ftueViewController.Show([
                new FtueHighlightComponent(badge.Object),
                new FtueHandComponent(() => badge.Transform.Position + s_handOffset, Quaternion.Identity),
            ]);
            await Frames.Until(() => !_isFtueVisible);
            await WhenWindowsAreGone();
        }
        next();
    }

    // The player has tapped the badge, and its windows follow one after another.
    static Task WhenWindowsAreGone()
    {
        var lastSeen = App.Current.Clock.RealNow;
        return Frames.Until(() =>
        {
            if (Kit.IsBusy())
                lastSeen = App.Current.Clock.RealNow;
            return App.Current.Clock.RealNow - lastSeen > PatienceSeconds;
        });
    }

    void OnBadgeClicked()
    {
        HideFtue();
        RestLevel().Forget();
    }

    // The badge stands beside levels, too, and its windows are on their way now.
    async Task RestLevel()
    {
        var end = App.Current.Clock.RealNow + PatienceSeconds;
        _levelRest.Begin();
        await Frames.Until(() => Kit.IsBusy() || App.Current.Clock.RealNow > end);
        await Frames.Until(static () => !Kit.IsBusy());
        _levelRest.End();
    }

    void HideFtue()
    {
        if (_isFtueVisible)
            _ftueViewController.Hide();
        _isFtueVisible = false;
    }

    void OnWidgetCreated(PassWidgetCreatedEvent _) => PutAway().Forget();

    // Beside a level it belongs into the drawer with the others, before anybody sees it elsewhere.
    async Task PutAway()
    {
        await Frames.Next();
        _badge.Follow();
    }

    void OnTick()
    {
        _badge.Follow();
        if (Pass.IsSeasonActive())
        {
            _wasSeasonActive = true;
            _ = TrackedSeasonId;
        }
        else if (_wasSeasonActive && Pass.IsSeasonOver(TrackedSeasonId))
        {
            HideFtue();
            PayOut();
        }
    }

    // The lobby does it when the player comes there; who is there gets it after what they are reading.
    void PayOut()
    {
        if (IsInLobby && !IsLobbyAtRest)
            return;
        _wasSeasonActive = false;
        if (IsInLobby && !ShowUnclaimedRewards(ShowBonusAlone))
            ShowBonusAlone();

        void ShowBonusAlone() => ShowUnclaimedBonus(static () => { });
    }

    void OnPointAdded(int before, int now) => _badge.Refresh();

    void OnMainClosed()
    {
        Pass.SyncFtueSuppression();
        HideFtue();
    }

    static void OnPassKeysCollected(PassKeysCollectedEvent collected)
    {
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayAnalyticsBlackboard>(GameplayInstaller.SCOPE_NAME, out var blackboard))
            blackboard.SeasonPassCollectiblesCollected += collected.KeysAmount;
    }
}
