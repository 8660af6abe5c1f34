namespace Toolbox;

/// <summary>What a look remembers of one component.</summary>
public sealed class StateRecord
{
    public required StateComponent Component { get; init; }
    public List<Data> Datas { get; init; } = [];

    /// <summary>A value, and the key of the property that it belongs to.</summary>
    public sealed class Data
    {
        public string Key { get; init; } = "property";
        public object? Value { get; init; }
    }
}
