using Runtime;

namespace Game;

/// <summary>Asks whether to go on with the level as it stands, or to begin it anew.</summary>
public sealed class ResetMediator : PausingMediator<ResetView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ResetMediator>("Level", "resetView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    /// <summary>So long the player sees their answer taken.</summary>
    const float RestartDelay = 0.25f;

    /// <param name="callback">Called once when the player goes on. Only the last one who asked is called.</param>
    public static void Show(Action? callback)
    {
        UIManager.Instance.ShowUI(s_view);
        s_view.UIObj?.Get<ResetView>()?.Data = callback;
    }

    protected override void BindUIEvent()
    {
        View._btn_sure.Clicked.Add(OnClickSure);
        View._btn_cancel.Clicked.Add(OnClickCancel);
    }

    void OnClickSure()
    {
        var callback = View.Data as Action;
        View.Data = null;
        Close();
        callback?.Invoke();
    }

    void OnClickCancel()
    {
        View._btn_sure.Interactable = View._btn_cancel.Interactable = false;
        RecordPlayDataMgr.Instance.DeleteGamePlayData();
        if (Level is { Mode: ELevelMode.kNormal, IsStarted: true, IsOver: false })
            Find<LevelAnalyticsReporter>()?.ReportManualRestart();
        Motion.After(RestartDelay, static () => UIUtility.GotoRestart()).Unscaled();
    }
}
