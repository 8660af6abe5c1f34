namespace Runtime;

/// <summary>The parts of a place.</summary>
[Flags]
public enum SwitchType
{
    X = 1,
    Y = 2,
    Z = 4,
}
