namespace Engine;

/// <summary>Tells whoever measured a spline that one has changed.</summary>
public sealed class SplineNotice
{
    public event Action<Spline>? Changed;

    internal void Tell(Spline spline) => Changed?.Invoke(spline);
}
