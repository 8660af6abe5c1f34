namespace Engine;

/// <summary>A <see cref="BoundEvent"/> that tells a value.</summary>
public sealed class BoundEvent<T> : BoundCalls
{
    Action<T>? _listeners;

    public void Add(Action<T> listener) => _listeners += listener;
    public void Remove(Action<T> listener) => _listeners -= listener;

    /// <summary>Forgets the code's listeners; the template's stay.</summary>
    public void RemoveAll() => _listeners = null;

    public void Raise(T value)
    {
        if (HasCalls)
            Call(value);
        _listeners?.Invoke(value);
    }
}
