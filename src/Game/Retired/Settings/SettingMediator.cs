using Kit;
using Runtime;
using Services;
using Toolbox;

namespace Game;

/// <summary>The settings as a window of their own. Any data says that it opens from inside a level.</summary>
public sealed class SettingMediator : BaseSettingMediator
{
    protected override void BindUIData()
    {
        base.BindUIData();
        View._pl_btn.SetActive(View.Data != null);
        View._btn_restore.Object.SetActive(OperatingSystem.IsIOS() || App.Current.Options.IsDevelopment);
        View._lbl_copy.Value = Publisher.Analytics.UserId;
        View._btn_complete.Object.SetActive(Player.GMEnabled && Level is { IsEntered: true });
        SetGMActive(Player.GMEnabled);
    }

    protected override void BindUIEvent()
    {
        base.BindUIEvent();
        View._btn_privacy.Clicked.Add(static () => Publisher.Privacy.Open());
        View._btn_restore.Clicked.Add(static () => GameIAPMgr.Instance.RestorePurchases());
        View._btn_copy.onLongClickEnterHandler = _ => OnClickCopy();
        View._btn_continue.Clicked.Add(Close);
        View._btn_return.Clicked.Add(OnClickReturn);
        View._btn_gm.Clicked.Add(static () => DebugPanel.Instance?.OpenDebugWindow());
        View._btn_hide_gm.Clicked.Add(() => SetGMActive(false));
        View._btn_complete.Clicked.Add(OnClickComplete);
#if DEBUG
        View._unlockGM.Init(() => SetGMActive(true));
#endif
    }

    void SetGMActive(bool active)
    {
        Player.GMEnabled = active;
        View._pl_gm.SetActive(active);
    }

    void OnClickReturn()
    {
        Close();
        UIManager.Instance.ShowUI(GiveupMediator.s_view);
    }

    void OnClickCopy()
    {
        if (View._lbl_copy.Value == "")
            return;
        ClipboardUtility.CopyToClipboard(View._lbl_copy.Value);
        UIUtility.ShowToast("Copied to clipboard");
    }

    // As if the player had picked up everything on the way.
    void OnClickComplete()
    {
        if (Level == null || Find<ILevelManager>() is not { } levels)
            return;
        Close();
        if (Find<ChaseManager>() is { } chase)
            chase.SetCollectBooster(chase.GetActiveLevelCollectableCount(Level.Mode, Level.Id));
        levels.Over(success: true);
    }
}
