using Toolbox;
using static Toolbox.Currency.Type;

namespace Gallery;

/// <summary>The page below the others: a chest that is never empty, and the purse.</summary>
sealed class ChestYard : UIGame
{
    const int CoinsInChest = 150;

    [Authored] internal Text _purse = null!;
    [Authored] internal RectTransform _chest = null!;
    [Authored] internal Button _open = null!;
    [Authored] internal Button _enter = null!;

    public override void Initialise()
    {
        _open.Clicked.Add(Open);
        _enter.Clicked.Add(UIController.ShowPage<Workshop>);
        CurrenciesController.SubscribeGlobalCallback((purse, _) => _purse.Value = purse.AmountFormatted);
    }

    // The purse fills when the first coin is there.
    void Open() => CurrencyCloud.SpawnCurrency(
        "coins", _chest, _purse.Rect, 14, $"+{CoinsInChest}", static () => CurrenciesController.Add(Money, CoinsInChest));
}
