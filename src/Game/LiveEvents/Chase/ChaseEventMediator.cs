/*
 * Binds the shared ChaseEvent panel to a window of its own, with the ChaseManager from the
 * engagement scope. Opening reports a view; after that the player either goes to a level or
 * closes, which lets the lobby continue.
 */
using Runtime;

namespace Game;

/// <summary>Shows the same as <see cref="ChaseMainPopup"/>, among the windows of the interface's own root.</summary>
public sealed class ChaseEventMediator : GameMediator<ChaseEventView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ChaseEventMediator>("Activity", "chaseEventView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    ChaseManager? _chaseManager;

    /// <summary>
    /// Stays null when the scope has no manager; then nothing is reported, and the buttons still
    /// close the window.
    /// </summary>
    protected override void InitData() => ScopeRegistry.Instance.TryResolveInScope(EngagementFeaturesInstaller.SCOPE_NAME, out _chaseManager);

    protected override void BindUIData()
    {
        if (_chaseManager == null)
            return;
        var triggeredBy = _chaseManager.IsPopUpForAppOpened ? VsqTriggeredBy.app_opened : VsqTriggeredBy.direct_widget;
        // Cleared only after it was read for the report, so that a later opening counts as
        // direct_widget.
        _chaseManager.IsPopUpForAppOpened = false;
        PinataReport.TellViewed($"{_chaseManager.GetActiveEventId()}_chase", triggeredBy, VsqSource.loby);
    }

    protected override void BindUIEvent()
    {
        View._event._btn_start.Clicked.Add(OnClickStart);
        View._event._btn_colse_completed.Clicked.Add(OnClickClose);
        View._btn_close.Clicked.Add(OnClickClose);
    }

    /// <summary>
    /// Publishes no LOGIN_SHOW_POPUP, unlike closing, because the lobby's next windows would come
    /// over the level.
    /// </summary>
    void OnClickStart()
    {
        Close();
        _chaseManager?.GotoLevel();
    }

    void OnClickClose()
    {
        Close();
        _chaseManager?.TryCloseChase();
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOGIN_SHOW_POPUP);
    }
}
