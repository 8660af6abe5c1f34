namespace Engine;

/// <summary>Splines in the space of an object, for things that travel along them.</summary>
public sealed class SplineContainer : Component
{
    [Authored] internal List<Spline> _splines = [];

    public IReadOnlyList<Spline> Splines => _splines;

    /// <summary>The first spline; null in an empty container.</summary>
    public Spline? Main => _splines.Count > 0 ? _splines[0] : null;

    public void Add(Spline spline) => _splines.Add(spline);

    /// <summary>Moves a knot of the first spline to a place in the world. Its handles go with it.</summary>
    public void MoveKnot(Index knot, Vector3 position)
    {
        if (Main is not { Count: > 0 } spline)
            return;
        var index = knot.GetOffset(spline.Count);
        spline[index] = spline[index] with { Position = Transform.InversePoint(position) };
    }

    /// <summary>A place on the first spline, in the world.</summary>
    public Vector3 PositionAt(float share) => Transform.Point(Main?.PositionAt(share) ?? default);
}
