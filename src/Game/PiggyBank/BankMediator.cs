using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Shows what is in the piggy bank. The full one can be bought: what is in it once, or twice for a little more.</summary>
public sealed class BankMediator : PausingMediator<BankView>
{
    public static readonly UIInfo s_view = UIInfo.Of<BankMediator>("Login", "bankView", UI.s_popWin);

    const float EmptyShare = 0.3f;
    const float BreakSeconds = 1.1f;

    Visit _visit = null!;
    bool _isFull;
    bool _isBroken;

    BankManager Bank => _visit.Bank;

    /// <param name="closed">Called once: when the window has closed, or at once when there is none.</param>
    public static void Show(BankManager bank, string triggeredBy, Action? closed = null) => Open(s_view, closed, new Visit(bank, triggeredBy));

    /// <summary>How full the picture is.</summary>
    internal static float FillOf(int amount, int capacity) => EmptyShare + (1f - EmptyShare) * Math.Clamp((float)amount / capacity, 0f, 1f);

    protected override void InitData()
    {
        base.InitData();
        _visit = (Visit)View.Data!;
        CrossCtxEvtManager.AddNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);
    }

    protected override void BindUIData()
    {
        View._lbl_delta_count.Value = string.Create(CultureInfo.InvariantCulture, $"+{Bank.GetDeltaCount(GameData.Instance.CurId)}");
        _isFull = Bank.IsMaxReached();
        if (_isFull)
            View._lbl_hint.Value = "It's full! Break it open in time!";
        foreach (var product in View._products)
            product.Show(Bank, _visit.TriggeredBy, Break);
        Refresh();
        var state = !Bank.IsBankOpened() ? "cooldown" : _isFull ? "full" : "not_full";
        VsqAnalyticsMgr.Instance.ReportPromotionViewed(BankReport.Of($"piggy_bank_{state}", _visit.TriggeredBy) with { Rewards = [new(Bank.Currency, Bank.GetBankCapacity())] });
    }

    protected override void BindUIEvent() => View._btn_close.Clicked.Add(Close);

    protected override void WinClose()
    {
        base.WinClose();
        CrossCtxEvtManager.RemoveNoArgEvtListener(CrossConst.SECOND_CHANGED, Refresh);
    }

    // The player has the coins by now.
    async Task Break()
    {
        _isBroken = true;
        foreach (var product in View._products)
            product.btn_buy.Interactable = false;
        View._pig.SetTrigger("Break");
        await Frames.RealSeconds(BreakSeconds);
        Close();
    }

    void Refresh()
    {
        if (_isBroken)
            return;
        // It closed while the player looked at it, and has begun again.
        if (Bank.IsBankOpened() && Bank.IsMaxReached() != _isFull)
        {
            Close();
            return;
        }
        View._pl_open.SetActive(Bank.IsBankOpened());
        View._pl_close.SetActive(!Bank.IsBankOpened());
        View._bank_pb_pro.FillAmount = FillOf(Bank.GetCurNum(), Bank.GetBankCapacity());
        View._lbl_bank_num.Value = $"{GameUtil.Grouped(Bank.GetCurNum())}/{GameUtil.Grouped(Bank.GetBankCapacity())}";
        var left = Bank.GetTimeLeft();
        View._lbl_bank_time.Value = View._lbl_time_close.Value = UIUtility.FormatDeadline(left.Days, left.Hours, left.Minutes, left.Seconds);
    }

    sealed record Visit(BankManager Bank, string TriggeredBy);
}
