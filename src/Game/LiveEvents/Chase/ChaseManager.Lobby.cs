using Runtime;

namespace Game;

/// <summary>How the event shows itself in the lobby: by windows that open by themselves, and by its badge.</summary>
public sealed partial class ChaseManager
{
    const string MAIN_POPUP_FORMAT = "Chase-{0}/main-popup";
    const string BADGE_ID = "chase_badge";

    /// <summary>So many pinatas have a badge of their own.</summary>
    internal const int BadgeCount = 5;

    static IPopupSystem? Popups => ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var popups) ? popups : null;

    string MainPopupAddress => string.Format(null, MAIN_POPUP_FORMAT, Theme);

    /// <summary>Invites the player to a new event, or reminds them once of the one that runs. The window says itself when it's closed.</summary>
    public bool TryPopupChase()
    {
        if (Current == null && _config != null && IsDue(_config))
            Start(_config);
        if (Popups?.IsPopupOpen(MainPopupAddress) == true)
            return true;
        TryCloseChase();
        if (Popups == null || !IsPopUpForAppOpened || !IsChaseEanbled())
            return false;
        LoadTheme().Forget();
        ShowPopup();
        return true;
    }

    /// <summary>The pinatas that can be broken now, in their order.</summary>
    public IReadOnlyList<RewardableMilestone> GetRewardableMilestones() => [.. Current?.FindRewardableMilestones() ?? []];

    /// <summary>Closes a run that has nothing left to give. What was earned in time can be taken afterwards, too.</summary>
    public void TryCloseChase()
    {
        if (Current is not { IsCompleted: false } || (!Current.IsAllMilestoneRewarded() && (!IsActiveTimeOut() || HasMilestoneRewardable())))
            return;
        Current.IsCompleted = true;
        Refresh();
    }

    /// <summary>Leads to where things can be collected.</summary>
    public void GotoLevel()
    {
        if (GetActiveEventConfig() is { currency_receive: "challenge" })
            CrossCtxEvtManager.PubEvt(CrossConst.HOME_SWITCH, EFuncType.kChallenge);
        else if (ScopeRegistry.Instance.TryResolveInScope<ILevelPreview>(GameplayInstaller.SCOPE_NAME, out var preview))
            AreaMgr.Instance.EnterMainLevel(preview);
    }

    public BadgeData? GetBadgeData()
    {
        if (_badge.IsInLevel || !IsRunning || GetActiveCycleConfig() == null)
            return null;
        FindNextMilestoneNeedCurrency(out var next, out _);
        var address = $"{CurrentAssetGroup}/badge-milestone-{Math.Min(next + 1, BadgeCount)}";
        return new(BADGE_ID, address, BadgeOrderConsts.LOBBY_CHASE_ORDER, ShowPopup, BadgePlacement.Right,
        [
            new BadgeProgressComponentModel(GetProgress, playLerpProgress: false, playScale: false, lerpDuration: 0f, playDelay: 0f),
            new BadgeTimerComponentModel(GetTimeLeft),
        ]);
    }

    bool IsDue(ChaseEventConfig config) => config.isEnabled && GameData.Instance.CurId >= config.levelUnlock
        && EventDate.Read(config.start_date) <= _time.UtcNow && EventDate.Read(config.end_date) - _time.UtcNow > s_shortestRun;

    ProgressValue GetProgress()
    {
        FindNextMilestoneNeedCurrency(out _, out var need);
        var current = Math.Min(GetChaseBooster(), need);
        return new(current, current, need);
    }

    void ShowPopup() => Open().Forget();

    // Without the window nobody would say that it's closed.
    async Task Open()
    {
        if (Popups is { } popups && !await popups.ShowPopup(new(MainPopupAddress)))
            CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOGIN_SHOW_POPUP);
    }
}
