namespace Toolbox;

/// <summary>
/// Drags over a round body, and stands the object upright on it. The plane is rolled over the body: x and z of a place are
/// lengths along its surface, counted from the top.
/// </summary>
public abstract class RoundDragger : PanelDragger
{
    [Authored] internal float _radius = 0.5f;

    /// <summary>How long the way from the top to the end of an area is that spans this angle.</summary>
    private protected float ArcTo(float angle) => float.DegreesToRadians(angle / 2f) * _radius;

    /// <summary>How far from the top something stands that is seen this far aside and above the middle.</summary>
    private protected float ArcOf(float aside, float above, float angle) =>
        MathF.CopySign(ArcTo(Math.Min(2f * Angles.Apart(new(aside, above, 0f), Vector3.UnitY), angle)), aside);
}
