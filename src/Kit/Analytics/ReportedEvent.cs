/*
 * Holds the name and values of one report and records them. Subclasses fill _properties through
 * their own AddProperty, each with its own rule for duplicate names, and call Record from Send.
 * Record logs the event, then hands name and values to Publisher.Analytics.
 */
using System.Text;
using Newtonsoft.Json;
using Services;

namespace Kit;

/// <summary>Something that is reported once: a name and named values. Each report also says which features are running.</summary>
public abstract class ReportedEvent
{
    private protected readonly Dictionary<string, object?> _properties;
    private protected readonly string _name;

    private protected ReportedEvent(string name, Dictionary<string, object?>? superProperties)
    {
        _name = name;
        _properties = QuorvinVireo.AddSuperProperties(superProperties ?? []);
    }

    /// <summary>
    /// Features are grouped by type and the last of each group decides: an initialized one followed
    /// by one that isn't gives false.
    /// </summary>
    private protected static string FeatureStatus => JsonConvert.SerializeObject(QuorvinVireo.Api.Features
        .GroupBy(feature => feature.FeatureType)
        .ToDictionary(
            features => features.Key.ToString().ToLowerInvariant(),
            features => new Dictionary<string, bool> { [Consts.IS_INITIALIZED] = features.Last().IsInitialized }));

    private protected abstract string Title { get; }

    public sealed override string ToString()
    {
        var text = new StringBuilder().Append(Title).Append(": ").AppendLine(_name);
        foreach (var (key, value) in _properties)
            text.Append(key).Append(" : ").AppendLine(Shown(value?.ToString() ?? "Null"));
        return text.ToString();
    }

    /// <summary>
    /// Changes only the text that ToString builds; Record passes on _properties as they are.
    /// </summary>
    private protected virtual string Shown(string value) => value;

    private protected void Record()
    {
        VireoLogger.Log(this);
        // A failure while recording is logged and ends here, so the caller of Send goes on.
        try
        {
            Publisher.Analytics.RecordCustomEvent(_name, _properties);
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, $"Failed to send event '{_name}'");
        }
    }
}
