namespace Toolbox;

/// <summary>What there is to earn in a game.</summary>
public sealed class CurrenciesDatabase : Asset
{
    [Authored] internal Currency[] _currencies = [];

    public IReadOnlyList<Currency> Currencies => _currencies;
}
