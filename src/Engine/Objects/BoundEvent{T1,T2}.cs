namespace Engine;

/// <summary>A <see cref="BoundEvent"/> that tells two values.</summary>
public sealed class BoundEvent<T1, T2> : BoundCalls
{
    Action<T1, T2>? _listeners;

    public void Add(Action<T1, T2> listener) => _listeners += listener;
    public void Remove(Action<T1, T2> listener) => _listeners -= listener;

    /// <summary>Forgets the code's listeners; the template's stay.</summary>
    public void RemoveAll() => _listeners = null;

    public void Raise(T1 first, T2 second)
    {
        if (HasCalls)
            Call(first, second);
        _listeners?.Invoke(first, second);
    }
}
