namespace Services;

public enum GameResource { HardCurrency, SoftCurrencyA, SoftCurrencyB }

/// <summary>Takes in what happens in the game, for those who study it.</summary>
public interface IAnalytics
{
    /// <summary>Set some time after <see cref="Start"/>. Events may be told before.</summary>
    bool IsReady { get; }
    event Action? BecameReady;

    /// <summary>Stays the same for this installation, signed in or not.</summary>
    string UserId { get; }

    /// <summary>The values that accompany every event.</summary>
    IReadOnlyDictionary<string, object> PredefinedParams { get; }

    /// <summary>Several may ask for it; it starts once.</summary>
    void Start();

    /// <summary>An event is about to be recorded. What accompanies it can be brought up to date.</summary>
    event Action? Recording;

    void SetPredefinedParam(string name, object value);
    void SetResourceData(GameResource resource, int amount);
    void RecordCustomEvent(string name, IReadOnlyDictionary<string, object?> parameters);

    /// <param name="received">Called on the main thread once the report has arrived.</param>
    void ReportLevel(LevelMilestone milestone, int level, Action? received = null, string text = "");
}
