/*
 * Splits triangles at the middle of their longest edge, with the triangle list as a queue: Refine
 * walks it while SubdivisionEdge appends the halves. What can't be split goes to the finished
 * list, which alone makes up the new mesh's triangles. Vertices and area flags share one index, so
 * MiddleOf extends them together.
 */
namespace Toolbox;

/// <summary>Halves the longest edges of a mesh, again and again, where both their ends lie in an area. Used once.</summary>
sealed class MeshRefinement
{
    readonly Func<Vector3, bool> _isInArea;
    readonly float _longest;
    readonly string _name;
    readonly List<Vector3> _vertices;
    readonly List<Vector2> _uvs;
    readonly List<bool> _areInside;

    // Those still to be looked at, three corners each; the halves of a triangle come last.
    readonly List<int> _triangles;
    readonly List<int> _finished = [];

    // Both triangles at an edge share its middle.
    readonly Dictionary<(int, int), int> _middles = [];

    public MeshRefinement(Mesh source, Func<Vector3, bool> isInArea, float longest)
    {
        // Negated so that NaN is refused too.
        if (!(longest > 0f))
            throw new ArgumentOutOfRangeException(nameof(longest), longest, "Edges can't be halved down to nothing.");
        (_name, _isInArea, _longest) = (source.Name, isInArea, longest);
        _vertices = [.. source.Vertices];
        _uvs = [.. source.Uvs];
        _triangles = [.. source.Triangles];
        _areInside = _vertices.ConvertAll(vertex => isInArea(vertex));
    }

    public Mesh Refine()
    {
        // The count is read anew each round, as splits lengthen the list; a foreach would throw.
        for (var i = 0; i < _triangles.Count; i += 3)
        {
            var (a, b, c) = (_triangles[i], _triangles[i + 1], _triangles[i + 2]);
            if (!SubdivisionTriangle(a, b, c))
                _finished.AddRange([a, b, c]);
        }
        var mesh = new Mesh { Name = _name };
        mesh.Set([.. _vertices], [.. _finished], uvs: [.. _uvs]);
        return mesh;
    }

    bool SubdivisionTriangle(int a, int b, int c)
    {
        var (ab, bc, ca) = (Length(a, b), Length(b, c), Length(c, a));
        // On a tie the earlier edge wins. Corners are only rotated, which keeps the winding.
        if (ab >= bc && ab >= ca)
            return SubdivisionEdge(ab, a, b, c);
        return bc >= ca ? SubdivisionEdge(bc, b, c, a) : SubdivisionEdge(ca, c, a, b);
    }

    float Length(int a, int b) => Vector3.Distance(_vertices[a], _vertices[b]);

    bool SubdivisionEdge(float length, int a, int b, int opposite)
    {
        // An edge of 1 with a limit of 0.25 is halved to 0.5, then 0.25, and stays.
        if (length <= _longest || !_areInside[a] || !_areInside[b])
            return false;
        var middle = MiddleOf(a, b);
        _triangles.AddRange([middle, opposite, a, middle, b, opposite]);
        return true;
    }

    int MiddleOf(int a, int b)
    {
        // Sorted, so that 7 to 3 and 3 to 7 find the same middle.
        var edge = (Math.Min(a, b), Math.Max(a, b));
        if (_middles.TryGetValue(edge, out var known))
            return known;
        _vertices.Add((_vertices[a] + _vertices[b]) / 2f);
        // Without uvs the list stays empty.
        if (_uvs.Count > 0)
            _uvs.Add((_uvs[a] + _uvs[b]) / 2f);
        _areInside.Add(_isInArea(_vertices[^1]));
        return _middles[edge] = _vertices.Count - 1;
    }
}
