namespace Toolbox;

/// <summary>A value that takes the place of another while it's switched on.</summary>
public sealed class ToggleType<T>
{
    public bool enabled;
    public T? newValue;

    public T? Handle(T? value) => enabled ? newValue : value;
}
