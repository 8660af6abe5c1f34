using Runtime;

namespace Toolbox;

/// <param name="difference">0 when the amount was set anew.</param>
public delegate void CurrencyChangeDelegate(Currency currency, int difference);

/// <summary>Something that the player earns and pays with.</summary>
public sealed class Currency
{
    public enum Type { Money = 0 }

    [NonSerialized] Save _save = new();

    public event CurrencyChangeDelegate? OnCurrencyChanged;

    public Type CurrencyType { get; init; }
    public Sprite? Icon { get; init; }

    /// <summary>Its counter is shown even where nothing costs it.</summary>
    public bool DisplayAlways { get; init; }
    public SceneObject? PurchaseParticlePrefab { get; init; }

    /// <summary>Setting it tells nobody and saves nothing; <see cref="CurrenciesController"/> does both.</summary>
    public int Amount { get => _save.Amount; set => _save.Amount = value; }

    public string AmountFormatted => GameUtil.FormatCurrencyNum(Amount);

    internal void KeepIn(Save save) => _save = save;

    internal void Tell(int difference) => OnCurrencyChanged?.Invoke(this, difference);

    public sealed class Save : ISaveObject
    {
        public int Amount { get; set; }

        public void Flush() { }
    }
}
