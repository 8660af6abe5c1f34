namespace Services;

public enum GameResource { HardCurrency, SoftCurrencyA, SoftCurrencyB }

/// <summary>Takes in what happens in the game, for those who study it.</summary>
public interface IAnalytics
{
    /// <summary>The values that accompany every event.</summary>
    IReadOnlyDictionary<string, object> PredefinedParams { get; }

    void SetPredefinedParam(string name, object value);
    void SetResourceData(GameResource resource, int amount);
    void RecordCustomEvent(string name, IReadOnlyDictionary<string, object?> parameters);
}
