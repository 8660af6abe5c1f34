/*
 * Keeps one record for each component, which Record fills from its properties and Apply hands back
 * to it value by value.
 */
namespace Toolbox;

/// <summary>One look: what each component had when it was recorded.</summary>
public sealed class StatePage
{
    readonly List<StateRecord> _records = [];

    public string Name { get; init; } = "New State";

    internal void Apply()
    {
        foreach (var record in _records)
            foreach (var data in record.Datas)
                record.Component.OrNull()?.Apply(data);
    }

    internal void Record(StateComponent component)
    {
        // Recording again replaces the old values, so none of them is applied beside the new ones.
        _records.RemoveAll(record => record.Component == component);
        var kept = new StateRecord { Component = component };
        component.Record(kept.Datas);
        _records.Add(kept);
    }
}
