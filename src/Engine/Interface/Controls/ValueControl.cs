namespace Engine;

/// <summary>A control that holds a value and tells when the player, or code, changed it.</summary>
public abstract class ValueControl<T> : Control
{
    [Authored] internal T _value = default!;
    [Authored] internal BoundEvent _changed = new();

    public BoundEvent Changed => _changed;

    public T Value
    {
        get => _value;
        set
        {
            var old = _value;
            SetSilently(value);
            if (!EqualityComparer<T>.Default.Equals(_value, old))
                _changed.Raise();
        }
    }

    /// <summary>Shows another value without telling the listeners.</summary>
    public abstract void SetSilently(T value);
}
