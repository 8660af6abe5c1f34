namespace Services;

/// <summary>
/// The publisher's analytics. Nothing leaves the device: events and the values that go with all of them are logged,
/// and told to whoever listens.
/// </summary>
public sealed class PublisherAnalytics
{
    readonly Dictionary<string, object> _predefined = [];

    public static PublisherAnalytics Current => App.Current.State<PublisherAnalytics>();

    /// <summary>The values that accompany every event.</summary>
    public IReadOnlyDictionary<string, object> PredefinedParams => _predefined;

    public event Action<string, IReadOnlyDictionary<string, object?>>? Recorded;

    public void SetPredefinedParam(string name, object value) => _predefined[name] = value;

    public void RecordCustomEvent(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        Journal.Info($"Event {name}: {string.Join(", ", parameters.Select(entry => $"{entry.Key} {entry.Value}"))}");
        Recorded?.Invoke(name, parameters);
    }
}
