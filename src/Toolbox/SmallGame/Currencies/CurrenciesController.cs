/*
 * Holds the player's amounts by currency type. Initialise fills the table from the database and
 * ties each currency to its saved object, so it has to run before an amount is read or changed.
 * Set, Add and Substract all go through Change, which stores the amount, marks the save and then
 * tells the listeners.
 */
using Runtime;

namespace Toolbox;

/// <summary>The player's purse. Every change is saved and told; nothing stops an amount from falling below 0.</summary>
public sealed class CurrenciesController : SingletonSceneBehavior<CurrenciesController>
{
    [Authored] internal CurrenciesDatabase? _currenciesDatabase;

    readonly Dictionary<Currency.Type, Currency> _byType = [];

    public static IReadOnlyList<Currency> Currencies => CurrenciesDatabase?.Currencies ?? [];
    public static CurrenciesDatabase? CurrenciesDatabase => Instance?._currenciesDatabase;

    /// <summary>Finds what was saved. The save has to be loaded by then.</summary>
    public void Initialise()
    {
        // Emptied first, or a second call would report each currency as a duplicate.
        _byType.Clear();
        foreach (var currency in Currencies)
        {
            if (!_byType.TryAdd(currency.CurrencyType, currency))
                Log.Error($"[Currency Syste]: Currency with type {currency.CurrencyType} added to database twice!");
            // The enum's number is part of the key, so renumbering a type would part it from its
            // saved amount.
            if (SaveController.GetSaveObject<Currency.Save>($"currency:{(int)currency.CurrencyType}") is { } save)
                currency.KeepIn(save);
        }
    }

    public static int Get(Currency.Type type) => GetCurrency(type).Amount;

    public static bool HasAmount(Currency.Type type, int amount) => Get(type) >= amount;

    /// <summary>
    /// Throws for a type that isn't in the table, and so for any type before Initialise.
    /// </summary>
    public static Currency GetCurrency(Currency.Type type) => Instance!._byType[type];

    public static void Set(Currency.Type type, int amount) => Change(type, amount, 0);

    /// <summary>
    /// Summed as a long: 2,000,000,000 twice reaches Change as 4,000,000,000 and is held at
    /// int.MaxValue instead of wrapping below 0.
    /// </summary>
    public static void Add(Currency.Type type, int amount) => Change(type, (long)Get(type) + amount, amount);

    public static void Substract(Currency.Type type, int amount) => Change(type, (long)Get(type) - amount, -amount);

    /// <summary>Tells of every change, whatever the currency.</summary>
    public static void SubscribeGlobalCallback(CurrencyChangeDelegate callback)
    {
        foreach (var currency in Currencies)
            currency.OnCurrencyChanged += callback;
    }

    public static void UnsubscribeGlobalCallback(CurrencyChangeDelegate callback)
    {
        foreach (var currency in Currencies)
            currency.OnCurrencyChanged -= callback;
    }

    static void Change(Currency.Type type, long amount, int difference)
    {
        var currency = GetCurrency(type);
        currency.Amount = (int)Math.Clamp(amount, int.MinValue, int.MaxValue);
        SaveController.MarkAsSaveIsRequired();
        // Told last, so that a listener that reads the amount finds the new one.
        currency.Tell(difference);
    }
}
