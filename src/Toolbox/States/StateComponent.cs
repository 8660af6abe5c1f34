namespace Toolbox;

/// <summary>Takes part in the looks that the <see cref="StateController"/> above it switches between.</summary>
public abstract class StateComponent : Component
{
    /// <summary>What of it changes with the look; all that it can unless the author chooses.</summary>
    [Authored] internal List<StateProperty> _properties;

    protected StateComponent(params List<StateProperty> properties) => _properties = properties;

    public StateController? Controller => Object.GetInParents<StateController>(includeInactive: true);

    internal void Apply(StateRecord.Data data) => _properties.Find(property => property.Key == data.Key)?.Apply(this, data.Value);

    internal void Record(List<StateRecord.Data> datas)
    {
        foreach (var property in _properties)
            if (property.Record(this) is { } data)
                datas.Add(data);
    }
}
