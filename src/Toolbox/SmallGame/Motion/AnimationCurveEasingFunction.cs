namespace Toolbox;

/// <summary>Follows a curve from its start to its last key.</summary>
public sealed class AnimationCurveEasingFunction(Curve curve) : KvrEase.IEasingFunction
{
    public float Interpolate(float p) => curve.At(p * curve.Length);
}
