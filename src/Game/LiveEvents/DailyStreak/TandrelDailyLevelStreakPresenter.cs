/*
 * Turns the state of the streak controller into one badge and a chain of popups. The controller's
 * Changed event leads to OnStreakChanged, which has the badge rebuilt only when its kind differs
 * from the one built last. A click on the badge and the end of a level lead to the popups. They
 * all go through Show, which runs the close callback itself when nothing opens, so that whoever
 * waits can go on. Apart from the kind of badge shown, the streak's state is read from the
 * controller each time. Dispose ends the subscription that the constructor makes.
 */
namespace Game;

/// <summary>Shows the daily streak: its badge, and the popups to which that and the ends of levels lead.</summary>
public sealed class TandrelDailyLevelStreakPresenter : IDisposable
{
    const float WIN_POPUP_DELAY_AFTER_MAIN_POPUP_SECONDS = 3f;
    const float MILESTONE_WIN_AUTO_CLOSE_SECONDS = 4.5f;
    const string MAIN_POPUP_TUTORIAL_SEEN_KEY = "daily_level_streak_main_popup_tutorial_seen";

    readonly DailyLevelStreakController _streak;
    readonly FeatureBadge _badge;
    /// <summary>
    /// The kind that MakeBadge chose last. OnStreakChanged compares with it, so it must be written
    /// wherever a badge is built.
    /// </summary>
    BadgeKind _shownBadge;

    public TandrelDailyLevelStreakPresenter(DailyLevelStreakController streak, BadgesController badges, GameplayContext gameplayContext)
    {
        _streak = streak;
        _badge = new(badges, gameplayContext, _ => MakeBadge());
        streak.Changed += OnStreakChanged;
    }

    enum BadgeKind { None, Invitation, Run, Reward, Cooldown }

    /// <summary>
    /// Looked up at each use, and null while the popup scope can't be resolved, so callers have to
    /// check it.
    /// </summary>
    static IPopupSystem? Popups => ScopeRegistry.Instance.TryResolveInScope<IPopupSystem>(PopupSystemInstaller.SCOPE_NAME, out var popups) ? popups : null;

    ThemeConfig Theme => _streak.Theme;

    /// <summary>
    /// The first match wins: a reward that waits hides a cooldown that already runs.
    /// </summary>
    BadgeKind DueBadge => _streak switch
    {
        { Phase: EStreakPhase.Available } => BadgeKind.Invitation,
        { Phase: EStreakPhase.OptedIn } => BadgeKind.Run,
        { HasUnclaimedReward: true } => BadgeKind.Reward,
        { IsCoolingDown: true } => BadgeKind.Cooldown,
        _ => BadgeKind.None,
    };

    /// <param name="onClosed">Called once, however the popup ends.</param>
    /// <returns>False when there is nothing to show.</returns>
    public bool TryShowMainPopupForLevelResult(bool won, Action onClosed)
    {
        // A win may come too late.
        if (TryShowLoss(onClosed))
            return true;
        if (!won || _streak is not ({ Phase: EStreakPhase.OptedIn } or { HasUnclaimedReward: true }))
            return false;
        // With a reward waiting, the win popup follows the main one, and onClosed is handed on to
        // the end of that chain. A plain milestone shows the main popup alone, which gets 4.5
        // seconds as its closing time.
        if (_streak.HasUnclaimedReward)
            LeadToReward(onClosed).Forget();
        else
            Show(MainPopup(EStreakLevelOutcome.Win, onClosed, closesAfter: MILESTONE_WIN_AUTO_CLOSE_SECONDS)).Forget();
        return true;
    }

    /// <inheritdoc cref="TryShowMainPopupForLevelResult"/>
    public bool TryShowLoss(Action? onClosed)
    {
        if (!_streak.HasUnseenLoss || Popups == null)
            return false;
        // Built before MarkLossSeen, so that the popup's snapshot is of the streak as it stood
        // until then.
        var popup = MainPopup(EStreakLevelOutcome.Fail, onClosed);
        _streak.MarkLossSeen();
        Show(popup).Forget();
        return true;
    }

    /// <inheritdoc cref="TryShowMainPopupForLevelResult"/>
    public bool TryShowUnclaimedWinPopup(Action? onClosed)
    {
        // Read before GrantWinRewards runs, so the popup gets the gold that the player had without
        // the reward.
        var coins = GameData.Instance.GetPropCount(EPropType.kGold);
        // The order matters: granting comes last, so nothing is given when there is no result or
        // no popup system to show it. On false, onClosed hasn't been called and is still the
        // caller's to run, as LeadToReward does.
        if (_streak.GetUnclaimedWinResult() is not { } result || Popups == null || !_streak.GrantWinRewards())
            return false;
        Show(new DailyLevelStreakWinPopupData(Theme.WinPopupAddress, result, coins, () =>
        {
            CloseMainPopup();
            onClosed?.Invoke();
        })).Forget();
        return true;
    }

    public void Dispose()
    {
        _streak.Changed -= OnStreakChanged;
        _badge.Dispose();
    }

    void OnStreakChanged()
    {
        // Another win within a run leaves the kind at Run, and the badge stays. Its timer needs no
        // rebuild, since it reads the controller through a delegate.
        if (DueBadge != _shownBadge)
            _badge.Update();
    }

    BadgeData? MakeBadge()
    {
        _shownBadge = DueBadge;
        if (_shownBadge == BadgeKind.None)
            return null;
        BadgeComponentModel[] parts =
        [
            new BadgeTimerComponentModel(_shownBadge == BadgeKind.Cooldown ? () => _streak.CooldownLeft : () => _streak.TimeLeft),
            new LiveOpContainerComponentModel(),
            new BadgeNotificationComponentModel(_shownBadge == BadgeKind.Invitation),
        ];
        return new(Theme.BadgeAddress, Theme.BadgeAddress, BadgeOrderConsts.LOBBY_DAILY_LEVEL_STREAK_ORDER, OnBadgeClicked, BadgePlacement.Right, parts);
    }

    void OnBadgeClicked()
    {
        // Asks for the kind anew instead of using _shownBadge, so a click acts on the state of
        // this moment.
        switch (DueBadge)
        {
            case BadgeKind.Invitation:
                Show(new DailyLevelStreakOptInPopupData(Theme.OptInPopupAddress, _streak.Snapshot.MilestonesTotal, ShowInfo, onStart: Join)).Forget();
                break;
            case BadgeKind.Run:
                ShowMainScreen();
                break;
            case BadgeKind.Reward:
                TryShowUnclaimedWinPopup(null);
                break;
            case BadgeKind.Cooldown:
                // The invitation's popup again, with a countdown in place of a way to join.
                Show(new DailyLevelStreakOptInPopupData(
                    Theme.OptInPopupAddress, _streak.Snapshot.MilestonesTotal, ShowInfo, cooldown: () => _streak.CooldownLeft, onClosed: OnCooldownClosed)).Forget();
                break;
        }
    }

    void Join()
    {
        _streak.OptIn();
        // The day may have ended behind the popup.
        if (_streak.Phase == EStreakPhase.OptedIn)
            Show(new DailyLevelStreakPresentationPopupData(Theme.PresentationPopupAddress, _streak.Snapshot, ShowMainScreen)).Forget();
    }

    void OnCooldownClosed()
    {
        // The cooldown may have run out while the popup was open. After the refresh the invitation
        // then follows at once, without another click.
        _streak.RefreshState(GameData.Instance.CurId);
        if (DueBadge == BadgeKind.Invitation)
            OnBadgeClicked();
    }

    void ShowMainScreen() => Show(MainPopup(EStreakLevelOutcome.None, onClosed: null)).Forget();

    void ShowInfo() => Show(new(Theme.InfoPopupAddress)).Forget();

    /// <summary>
    /// Building the data has a side effect: IsFirstMainPopup notes the tutorial as seen. Call this
    /// only for a popup that is about to be shown.
    /// </summary>
    DailyLevelStreakMainPopupData MainPopup(EStreakLevelOutcome outcome, Action? onClosed, float closesAfter = 0f, bool canClose = true) => new(
        Theme.MainPopupAddress, _streak.Snapshot, outcome, () => _streak.TimeLeft, ShowInfo, onClosed, IsFirstMainPopup(), closesAfter, canClose);

    /// <summary>Lets the player see that they have made it, and gives them their share.</summary>
    async Task LeadToReward(Action onClosed)
    {
        // The player can't close this popup, and it gets no onClosed, because the win popup
        // carries that. The three seconds pass only if it did open; otherwise the reward comes
        // right away.
        if (await Show(MainPopup(EStreakLevelOutcome.Win, onClosed: null, canClose: false)))
            await Frames.RealSeconds(WIN_POPUP_DELAY_AFTER_MAIN_POPUP_SECONDS);
        if (TryShowUnclaimedWinPopup(onClosed))
            return;
        // The reward can't be given now. It stays the player's, and the game goes on.
        CloseMainPopup();
        onClosed();
    }

    /// <summary>Whoever waits for a popup's end is called even if it never opens.</summary>
    static async Task<bool> Show(PopupData popup)
    {
        if (Popups is { } popups)
        {
            // News takes the place of what the player is looking at.
            if (popups.IsPopupOpen(popup.AddressKey))
                popups.ClosePopupByType(popup.AddressKey);
            if (await popups.ShowPopup(popup))
                return true;
        }
        // Reached without a popup system and also when ShowPopup returns false. The callback gets
        // -1, as no popup was there to give a result.
        popup.CloseCallback?.Invoke(-1);
        return false;
    }

    /// <summary>
    /// LeadToReward opens the main popup so that the player can't close it, so it has to be closed
    /// from here, both after the win popup and when no reward is given.
    /// </summary>
    void CloseMainPopup()
    {
        if (Popups is { } popups && popups.IsPopupOpen(Theme.MainPopupAddress))
            popups.ClosePopupByType(Theme.MainPopupAddress);
    }

    /// <summary>True once in the player's life.</summary>
    static bool IsFirstMainPopup()
    {
        if (Preferences.Current.GetInt(MAIN_POPUP_TUTORIAL_SEEN_KEY) == 1)
            return false;
        Preferences.Current.SetInt(MAIN_POPUP_TUTORIAL_SEEN_KEY, 1);
        return true;
    }
}
