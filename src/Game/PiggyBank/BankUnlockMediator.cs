using Runtime;

namespace Game;

/// <summary>Introduces the piggy bank: the player taps it, it opens, and they learn how it fills.</summary>
public sealed class BankUnlockMediator : PausingMediator<BankUnlockView>
{
    public static readonly UIInfo s_view = UIInfo.Of<BankUnlockMediator>("Login", "bankUnlockView", UI.s_popWin);

    Introduction _introduction = null!;

    /// <param name="badge">Where the bank stands; null for the middle of the screen.</param>
    /// <param name="next">Called once: when the player has read it, or at once when they know the bank already.</param>
    public static void Show(BankManager bank, Transform? badge, Action next)
    {
        if (bank.IsNew || s_view.IsOpen)
            Open(s_view, next, new Introduction(bank, badge));
        else
            next();
    }

    protected override void InitData()
    {
        base.InitData();
        _introduction = (Introduction)View.Data!;
    }

    protected override void BindUIData()
    {
        View._pl_unlock.SetActive(true);
        View._pl_tip.SetActive(false);
        View._bank_point.TargetPoint = _introduction.Badge;
    }

    protected override void BindUIEvent()
    {
        View._btn_bank.Clicked.Add(OnClickBank);
        View._btn_start.Clicked.Add(Close);
    }

    void OnClickBank()
    {
        _introduction.Bank.SetOpened();
        View._pl_unlock.SetActive(false);
        View._pl_tip.SetActive(true);
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(BankReport.Of("piggy_bank_info", VsqTriggeredBy.pop_up));
    }

    sealed record Introduction(BankManager Bank, Transform? Badge);
}
