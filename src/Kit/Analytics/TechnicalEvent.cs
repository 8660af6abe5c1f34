namespace Kit;

/// <summary>Tells the developers how the kit itself fares. A remote switch turns these off.</summary>
public sealed class TechnicalEvent : ReportedEvent
{
    const string TOGGLE_KEY_TECHNICAL_EVENTS = "qvoTechnicalEventsEnabled";
    const string LOCAL_TOGGLE_PATH_TECHNICAL_EVENTS = "LocalConfig/TechnicalEventsEnabled";
    const int MAX_PROPERTY_LENGTH = 300;
    const string TRUNCATED_MESSAGE = "<property was truncated>";

    public TechnicalEvent(string name, Dictionary<string, object?>? superProperties = null) : base(name, superProperties)
    {
        AddProperty(Consts.ENTITY_SOURCE, Consts.VIREO);
        AddProperty(Consts.QVO_FEATURE_STATUS, FeatureStatus);
    }

    private protected override string Title => "technicalEventName";

    /// <summary>A later value replaces the earlier one.</summary>
    public TechnicalEvent AddProperty(string name, object? data)
    {
        _properties[name] = QvoCustomAnalyticsTypes.ConvertData(name, data);
        return this;
    }

    public TechnicalEvent Send()
    {
        if (VireoUtil.LoadAndDeserialize(local: false, TOGGLE_KEY_TECHNICAL_EVENTS, LOCAL_TOGGLE_PATH_TECHNICAL_EVENTS, fallback: true))
            Record();
        return this;
    }

    // Only the log is spared a whole setting; the report has all of it.
    private protected override string Shown(string value) =>
        value.Length > MAX_PROPERTY_LENGTH ? value[..MAX_PROPERTY_LENGTH] + TRUNCATED_MESSAGE : value;
}
