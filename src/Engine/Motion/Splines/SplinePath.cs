/*
 * Turns a share of the whole length into one spline and a share inside it, which Find works out
 * for each lookup; without splines, the lookups fall back to zero or UnitY.
 */
namespace Engine;

/// <summary>Several splines as one way, end to end. It measures them when it is made.</summary>
public sealed class SplinePath(params IReadOnlyList<Spline> splines)
{
    public float Length { get; } = splines.Sum(static spline => spline.Length);

    public Vector3 PositionAt(float share) => Find(share) is var (spline, inside) ? spline.PositionAt(inside) : default;
    public Vector3 TangentAt(float share) => Find(share) is var (spline, inside) ? spline.TangentAt(inside) : default;
    public Vector3 UpAt(float share) => Find(share) is var (spline, inside) ? spline.UpAt(inside) : Vector3.UnitY;

    (Spline Spline, float Share)? Find(float share)
    {
        var distance = Math.Clamp(share, 0f, 1f) * Length;
        for (var i = 0; i < splines.Count; i++)
        {
            var length = splines[i].Length;
            // Lengths 2 and 3 at share 0.6: distance 3 passes the first, leaving 1, a third of the
            // second. The last spline also takes any rounding excess.
            if (distance <= length || i == splines.Count - 1)
                return (splines[i], length > 0f ? distance / length : 0f);
            distance -= length;
        }
        return null;
    }
}
