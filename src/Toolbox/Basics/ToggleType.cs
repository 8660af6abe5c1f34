namespace Toolbox;

/// <summary>A value that takes the place of another while it's switched on.</summary>
public abstract record ToggleType<T>
{
    public bool Enabled { get; init; }
    public T? NewValue { get; init; }

    public T? Handle(T? value) => Enabled ? NewValue : value;
}

public sealed record BoolToggle : ToggleType<bool>;
public sealed record IntToggle : ToggleType<int>;
public sealed record LongToggle : ToggleType<long>;
public sealed record FloatToggle : ToggleType<float>;
public sealed record DoubleToggle : ToggleType<double>;
public sealed record StringToggle : ToggleType<string>;
