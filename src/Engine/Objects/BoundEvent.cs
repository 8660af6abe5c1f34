namespace Engine;

/// <summary>An event with listeners from two sides: calls bound in the template, and code that adds itself at run time.</summary>
public sealed class BoundEvent : BoundCalls
{
    Action? _listeners;

    public void Add(Action listener) => _listeners += listener;
    public void Remove(Action listener) => _listeners -= listener;

    /// <summary>Forgets the code's listeners; the template's stay.</summary>
    public void RemoveAll() => _listeners = null;

    public void Raise()
    {
        if (HasCalls)
            Call();
        _listeners?.Invoke();
    }
}
