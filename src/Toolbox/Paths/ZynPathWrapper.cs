using System.Runtime.InteropServices;

namespace Toolbox;

/// <summary>
/// Draws a profile along the way of the <see cref="ZynPathMagic"/> beside it: a bar, or a tube with some sides. It keeps
/// up with a way that changes; whoever changes anything else calls <see cref="ManualUpdate"/>.
/// </summary>
public sealed partial class ZynPathWrapper : Component
{
    [Authored] internal bool _isRectangle = true;
    [Authored] internal bool _cap = true;

    /// <summary>Shows the sides from within.</summary>
    [Authored] internal bool _flip;
    [Authored] internal int _sides = 4;

    /// <summary>From the way to the edges of the bar, across and up.</summary>
    [Authored] internal Vector2 _rectSize = new(1f, 2f);
    [Authored] internal float _tubeRadius = 1f;

    /// <summary>Whether the way runs through the middle of the profile, not below it.</summary>
    [Authored] internal bool _centerPivot = true;

    /// <summary>Lights the sides as one round surface.</summary>
    [Authored] internal bool _smooth;
    [Authored] internal bool _cornerCorrection;

    /// <summary>Degrees by which the profile is turned, and by which it turns on from the start to the end.</summary>
    [Authored] internal float _rotate;
    [Authored] internal float _twist;

    /// <summary>How far the edges stand out from the profile over the way from 0 to 1.</summary>
    [Authored] internal Curve _radiusAdCurve = Curve.Constant(0f);
    [Authored] internal float _curveMultiply = 1f;

    /// <summary>Lifts only the upper edges by the curve, straight up.</summary>
    [Authored] internal bool _onlyDisplaceTopVertex;
    [Authored] internal Material? _mat;
    [Authored] internal PathUvs _uvMethod = PathUvs.ByLength;
    [Authored] internal Vector2 _uvTile = Vector2.One;
    [Authored] internal Vector2 _uvOffset;

    /// <summary>The texture on the ends: degrees by which it is turned, and its scale.</summary>
    [Authored] internal Vector2 _capUvTile = new(0f, 1f);

    readonly Mesh _mesh = new();
    readonly List<Vector3> _knots = [];
    readonly List<Vector3> _knotsNow = [];
    readonly List<Vector3> _normals = [];
    readonly List<Vector3> _tangents = [];
    readonly List<Vector3> _bitangents = [];
    ZynPathMagic? _pathMagic;
    MeshRenderer? _renderer;

    /// <summary>Draws everything anew, with the settings as they are now.</summary>
    public void ManualUpdate()
    {
        ParamConstraints();
        if (_pathMagic.Exists() && _renderer.Exists())
            UpdateMesh(_pathMagic, _renderer);
    }

    protected override void OnFirstFrame() => ManualUpdate();

    protected override void OnLateFrame()
    {
        if (_pathMagic.IsMissing())
            return;
        _pathMagic.GetWaypointPos(_knotsNow);
        if (!CollectionsMarshal.AsSpan(_knotsNow).SequenceEqual(CollectionsMarshal.AsSpan(_knots)))
            ManualUpdate();
    }

    void ParamConstraints()
    {
        _pathMagic = _pathMagic.OrNull() ?? Get<ZynPathMagic>();
        _renderer = _renderer.OrNull() ?? Get<MeshRenderer>();
        if (_renderer.Exists() && _mat.Exists())
            _renderer.Material = _mat;
        _sides = _isRectangle ? 4 : Math.Max(3, _sides);
    }

    void UpdateMesh(ZynPathMagic path, MeshRenderer renderer)
    {
        path.GetWaypointPos(_knots);
        MathUtils.CalcVectors(_knots, _normals, _tangents, _bitangents);
        var edges = new Vector3[_sides][];
        for (var i = 0; i < _sides; i++)
            edges[i] = CalcEdge(i);
        var vertices = CalcVertex(edges);
        var normals = _smooth ? CalcNormal(vertices) : null;
        var uvs = CalcUV(vertices);
        if (!_centerPivot)
            PivotAdjust(vertices);
        _mesh.Name = $"{Name}_SplineMesh";
        _mesh.Set(vertices, CalcTriangle(), normals, uvs);
        renderer.Mesh = _mesh;
    }

    // The line that one corner of the profile draws, with a place for each knot.
    Vector3[] CalcEdge(int side)
    {
        var edge = new Vector3[_knots.Count];
        var swept = CornerAtStart(side);
        edge[0] = Shape(swept, swept, 0, 1);
        for (var i = 1; i < edge.Length; i++)
        {
            swept = SweepTo(i, swept);
            edge[i] = Shape(_cornerCorrection ? PullBack(swept, i) : swept, swept, i, i);
        }
        return edge;
    }

    Vector3 CornerAtStart(int side)
    {
        var (across, up) = (_normals[0], _bitangents[0]);
        if (!_isRectangle)
            return MathUtils.RotateAround(_knots[0] + _tubeRadius * across, _knots[0], _tangents[0], _rotate + side * 360f / _sides);
        var (right, top) = (side < 2 ? 1f : -1f, side is 1 or 2 ? 1f : -1f);
        return MathUtils.RotateAround(_knots[0] + right * _rectSize.X * across + top * _rectSize.Y * up, _knots[0], _tangents[0], _rotate);
    }

    // Along the way, until it meets the plane in which the next profile lies.
    Vector3 SweepTo(int knot, Vector3 swept)
    {
        var from = _knots[knot - 1];
        var direction = Vector3.Zero;
        for (var i = knot; direction == Vector3.Zero && i < _knots.Count; i++)
            direction = (_knots[i] - from).Unit();
        return MathUtils.RayPlaneIntersect(swept, direction, _tangents[knot], _knots[knot]) ?? swept + _knots[knot] - from;
    }

    // In a hairpin bend the corners would shoot out far beyond the way.
    Vector3 PullBack(Vector3 corner, int knot)
    {
        if (knot == _knots.Count - 1)
            return corner;
        var (back, ahead, outwards) = (_knots[knot - 1] - _knots[knot], _knots[knot + 1] - _knots[knot], corner - _knots[knot]);
        var (backLength, aheadLength) = (back.Length(), ahead.Length());
        var isTooFar = Angles.Apart(back, ahead) < 90f && outwards.Length() > Math.Max(backLength, aheadLength);
        return isTooFar ? _knots[knot] + (backLength + aheadLength) / 2f * outwards.Unit() : corner;
    }

    /// <param name="swept">Where the corner would be without any correction; it tells the upper edges.</param>
    /// <param name="axis">The knot around which the twist turns it.</param>
    Vector3 Shape(Vector3 corner, Vector3 swept, int knot, int axis)
    {
        var share = axis / (float)_knots.Count;
        var direction = !_onlyDisplaceTopVertex ? (corner - _knots[knot]).Unit()
            : Angles.Apart(swept - _knots[knot], _bitangents[knot]) < 90f ? _bitangents[knot] : Vector3.Zero;
        var moved = corner + _radiusAdCurve.At(share) * _curveMultiply * direction;
        return MathUtils.RotateAround(moved, _knots[axis], _tangents[axis], _twist * share);
    }
}
