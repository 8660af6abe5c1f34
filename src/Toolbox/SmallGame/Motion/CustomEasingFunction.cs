namespace Toolbox;

/// <summary>A curve that a designer drew, under a name of its own.</summary>
public sealed record CustomEasingFunction(string Name, Curve EasingCurve) : KvrEase.IEasingFunction
{
    public float Interpolate(float p) => EasingCurve.At(p * EasingCurve.Length);
}
