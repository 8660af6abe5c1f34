using Runtime;

namespace Game;

/// <summary>Invites the player to the chase event, and shows how far they are. After it the lobby goes on with its windows.</summary>
public sealed class ChaseMainPopup : PopupView
{
    [Authored] internal ChaseEvent _event = null!;

    ChaseManager _chaseManager = null!;

    public override string PopupName => "chase";

    public void Construct(ChaseManager chaseManager) => _chaseManager = chaseManager;

    public override void Show(PopupData popupData)
    {
        base.Show(popupData);
        _chaseManager.IsPopUpForAppOpened = false;
        PinataReport.TellViewed($"{_chaseManager.GetActiveEventId()}_chase", VsqTriggeredBy.direct_widget, VsqSource.lobby);
    }

    public override void OnCloseButtonPressed()
    {
        base.OnCloseButtonPressed();
        _chaseManager.TryCloseChase();
        CrossCtxEvtManager.PubNoArgEvt(CrossConst.LOGIN_SHOW_POPUP);
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        _event._btn_start.Clicked.Add(OnStart);
        _event._btn_colse_completed.Clicked.Add(OnCloseButtonPressed);
    }

    // The lobby's other windows would come over the level.
    void OnStart()
    {
        base.OnCloseButtonPressed();
        _chaseManager.GotoLevel();
    }
}
