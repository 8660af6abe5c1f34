namespace Kit;

/// <summary>Tells those who study the game what a player did.</summary>
public sealed class AnalyticalEvent : ReportedEvent
{
    public AnalyticalEvent(string name, Dictionary<string, object?>? superProperties = null) : base(name, superProperties)
    {
        _properties.TryAdd(Consts.ENTITY_SOURCE, Consts.VIREO);
        _properties.TryAdd(Consts.QVO_FEATURE_STATUS, FeatureStatus);
    }

    private protected override string Title => "eventName";

    /// <summary>The first value of a name stays.</summary>
    public AnalyticalEvent AddProperty(string name, object? data)
    {
        if (!_properties.TryAdd(name, QvoCustomAnalyticsTypes.ConvertData(name, data)))
            VireoLogger.LogError($"Already added property with name '{name}'", TeamType.VireoDeveloper);
        return this;
    }

    public AnalyticalEvent Send()
    {
        Record();
        return this;
    }
}
