using Runtime;
using Toolbox;

namespace Game;

/// <summary>Sells what is in the full piggy bank. Until then it is grey.</summary>
public sealed class BankProduct : StoreProduct
{
    /// <summary>How often the player gets it.</summary>
    [Authored] internal int _multi = 1;

    [Authored] internal Image _coins = null!;
    [Authored] internal Text _lbl_money = null!;
    [Authored] internal ZynGrey _grey = null!;

    Func<Task> _break = static () => Task.CompletedTask;
    RewardData _content = new(ERewardType.kNone, 0);

    // The bank is empty again when the purchase is told of.
    protected override IReadOnlyList<RewardData> Rewards => [_content];

    protected override Sprite? Coins => _coins.Sprite;

    /// <param name="breakBank">Called when the player has bought it.</param>
    public void Show(BankManager bank, string triggeredBy, Func<Task> breakBank)
    {
        var isFull = bank.IsMaxReached();
        (triggered_by, _break) = (triggeredBy, breakBank);
        ui_source = VsqAnalyticsMgr.Instance.GetLevelUISource();
        _content = new(bank.Currency, _multi * bank.GetCurNum());
        Show(GameIAPMgr.Instance.GetProduct(product_id), onPurchased: null, isReportViewed: false, isReportPurchased: true);
        _lbl_money.Object.SetActive(isFull);
        _lbl_money.Value = GameUtil.Grouped(_content.num);
        _grey.SetGrey(!isFull);
        if (!isFull)
            btn_buy.Clicked.RemoveAll();
    }

    protected override Task Celebrate() => _break();
}
