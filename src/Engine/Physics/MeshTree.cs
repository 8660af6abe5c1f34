/*
 * Sorts the triangles of a mesh into a binary tree of boxes, all in the mesh's own space. The
 * constructor copies vertices and corners and builds the tree once, so later changes to the mesh
 * don't show here and need a new tree. Afterwards searches only read it. They start at node 0 and
 * keep the nodes still to visit on a small stack, passing over a whole branch when its box is
 * missed.
 */
namespace Engine;

/// <summary>A mesh's triangles in nested boxes, so that a search looks at a few of them only.</summary>
sealed class MeshTree
{
    const int LeafSize = 4;
    /// <summary>
    /// Room on the stack. Visiting a node takes one off and puts two on, so it grows by one a
    /// level. As triangles are halved each time, a million of them make 18 levels and need 19
    /// places.
    /// </summary>
    const int DeepestSearch = 64;

    readonly Vector3[] _vertices;
    readonly int[] _corners;
    /// <summary>
    /// Triangle numbers in the order of the leaves. A leaf's range counts places in here, not
    /// triangle numbers.
    /// </summary>
    readonly int[] _triangles;
    readonly List<Node> _nodes = [];

    public MeshTree(Mesh mesh)
    {
        _vertices = mesh.Vertices.ToArray();
        _corners = mesh.Triangles.ToArray();
        _triangles = new int[_corners.Length / 3];
        var centers = new Vector3[_triangles.Length];
        for (var i = 0; i < _triangles.Length; i++)
        {
            _triangles[i] = i;
            var (a, b, c) = Corners(i);
            centers[i] = (a + b + c) / 3f;
        }
        // A mesh without triangles gets no nodes, which both searches check before they open node
        // 0.
        if (_triangles.Length > 0)
            Build(centers, 0, _triangles.Length);
    }

    public (Vector3 A, Vector3 B, Vector3 C) Corners(int triangle) =>
        (_vertices[_corners[triangle * 3]], _vertices[_corners[triangle * 3 + 1]], _vertices[_corners[triangle * 3 + 2]]);

    /// <summary>The first triangle within the length that shows its front; <paramref name="facing"/> is -1 for a mirrored mesh.</summary>
    public int Raycast(Vector3 origin, Vector3 direction, float facing, ref float length, out Vector2 inside)
    {
        inside = default;
        var nearest = -1;
        if (_nodes.Count == 0)
            return nearest;
        // A direction along an axis would divide by nothing, and a ray on a box's very edge would get lost.
        var inverse = Vector3.One / (direction + new Vector3(1e-20f));
        Span<int> open = stackalloc int[DeepestSearch];
        var count = 1;
        open[0] = 0;
        while (count > 0)
        {
            var node = _nodes[open[--count]];
            // Each hit shortens the length, so boxes that begin behind the nearest hit so far are
            // passed over, whichever half comes first.
            if (!node.Box.IsOnRay(origin, inverse, length))
                continue;
            // A count of 0 marks a node with two halves, as no leaf is ever empty.
            if (node.Count == 0)
            {
                open[count++] = node.First;
                open[count++] = node.Second;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
                if (Hits(_triangles[i], origin, direction, facing, ref length, ref inside))
                    nearest = _triangles[i];
        }
        return nearest;
    }

    /// <summary>Adds the triangles whose surroundings reach into the box.</summary>
    public void Collect(in Bounds box, List<int> found)
    {
        if (_nodes.Count == 0)
            return;
        Span<int> open = stackalloc int[DeepestSearch];
        var count = 1;
        open[0] = 0;
        while (count > 0)
        {
            var node = _nodes[open[--count]];
            if (!node.Box.Overlaps(box))
                continue;
            if (node.Count == 0)
            {
                open[count++] = node.First;
                open[count++] = node.Second;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
                found.Add(_triangles[i]);
        }
    }

    // Halves the triangles along the longest side until few are left.
    int Build(Vector3[] centers, int first, int count)
    {
        var index = _nodes.Count;
        var box = BoxOf(first, count);
        // Takes its index before the halves take theirs, which makes the root node 0. The entry
        // stands as it is for a leaf, and is replaced below once both halves are known.
        _nodes.Add(new(box, first, 0, count));
        if (count <= LeafSize)
            return index;
        var size = box.Size;
        var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
        // Only this node's own range is sorted, so the ranges of finished nodes stay intact. The
        // centers are looked up by triangle number and needn't move along.
        _triangles.AsSpan(first, count).Sort((a, b) => centers[a][axis].CompareTo(centers[b][axis]));
        // Split by count, not by place, so even triangles with the same center get divided: 5
        // become 2 and 3.
        var half = count / 2;
        var left = Build(centers, first, half);
        var right = Build(centers, first + half, count - half);
        _nodes[index] = new(box, left, right, 0);
        return index;
    }

    /// <summary>
    /// Needs at least one triangle, since the box starts from a corner and not from nothing.
    /// </summary>
    Bounds BoxOf(int first, int count)
    {
        var (start, _, _) = Corners(_triangles[first]);
        var box = new Bounds(start, start);
        for (var i = first; i < first + count; i++)
        {
            var (a, b, c) = Corners(_triangles[i]);
            box = box.Include(a).Include(b).Include(c);
        }
        return box;
    }

    /// <summary>
    /// Solves origin + direction * along = a + ab * u + ac * v. The length and the weights change
    /// only on a hit, so a miss leaves the nearest one so far as it was. The direction may have any
    /// length; along counts in multiples of it.
    /// </summary>
    bool Hits(int triangle, Vector3 origin, Vector3 direction, float facing, ref float length, ref Vector2 inside)
    {
        var (a, b, c) = Corners(triangle);
        var (ab, ac) = (b - a, c - a);
        var across = Vector3.Cross(direction, ac);
        var determinant = Vector3.Dot(ab, across);
        // With facing 1 it's positive only when the ray runs against the cross product of ab and
        // ac; -1 picks the other side. Zero means that the ray runs along the plane or the
        // triangle has no area, and this also keeps the divisions below from dividing by zero.
        if (determinant * facing <= 0f)
            return false;
        var offset = origin - a;
        var u = Vector3.Dot(offset, across) / determinant;
        if (u is < 0f or > 1f)
            return false;
        var up = Vector3.Cross(offset, ab);
        var v = Vector3.Dot(direction, up) / determinant;
        if (v < 0f || u + v > 1f)
            return false;
        var along = Vector3.Dot(ac, up) / determinant;
        if (along < 0f || along > length)
            return false;
        (length, inside) = (along, new(u, v));
        return true;
    }

    /// <summary>A leaf holds <paramref name="Count"/> triangles from <paramref name="First"/> on; another node names its two halves.</summary>
    readonly record struct Node(Bounds Box, int First, int Second, int Count);
}
