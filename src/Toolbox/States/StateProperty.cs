namespace Toolbox;

/// <summary>One thing that a look remembers of a component.</summary>
public abstract class StateProperty
{
    public abstract string Key { get; }

    internal abstract void Apply(StateComponent component, object? value);

    /// <summary>Null when there is nothing to remember yet.</summary>
    internal abstract StateRecord.Data? Record(StateComponent component);
}

/// <summary>The same for a component of type <typeparamref name="T"/> on the object of the state component.</summary>
public abstract class TypedStateProperty<T, TValue> : StateProperty where T : Component
{
    protected abstract void OnApply(T source, TValue value);
    protected abstract TValue OnRecord(T source);

    internal sealed override void Apply(StateComponent component, object? value)
    {
        if (component.Get<T>() is { } source)
            OnApply(source, (TValue)value!);
    }

    internal sealed override StateRecord.Data? Record(StateComponent component) =>
        component.Get<T>() is { } source ? new() { Key = Key, Value = OnRecord(source) } : null;
}
