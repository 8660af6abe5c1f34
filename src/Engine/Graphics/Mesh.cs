using Engine.Storage;

namespace Engine;

/// <summary>
/// A surface of triangles. All arrays but the vertices may be empty; triangles turn clockwise when seen from the front.
/// A mesh with several parts is drawn with one material a part.
/// </summary>
public sealed class Mesh : Asset
{
    [Authored] internal Vector3[] _vertices = [];
    [Authored] internal Vector3[] _normals = [];
    [Authored] internal Vector2[] _uvs = [];
    [Authored] internal Color[] _colors = [];
    [Authored] internal int[] _triangles = [];
    [Authored] internal int[] _partStarts = [0];
    [Authored] internal BoneWeights[] _boneWeights = [];
    [Authored] internal Matrix4x4[] _bindPoses = [];
    [Authored] internal Bounds _bounds;
    [Authored] internal Mesh? _fromAfar;

    public ReadOnlySpan<Vector3> Vertices => _vertices;
    public ReadOnlySpan<Vector3> Normals => _normals;
    public ReadOnlySpan<Vector2> Uvs => _uvs;
    public ReadOnlySpan<Color> Colors => _colors;
    public ReadOnlySpan<int> Triangles => _triangles;
    public ReadOnlySpan<BoneWeights> BoneWeights => _boneWeights;
    public Bounds Bounds => _bounds;
    public int PartCount => _partStarts.Length;

    /// <summary>Grows with every change, so that the screen and the physics know when to read it again.</summary>
    public int Revision { get; private set; }

    /// <summary>What is drawn in its place while it's small on the screen; null when nothing is.</summary>
    internal Mesh? FromAfar => _fromAfar;

    /// <summary>The one renderer this copy was made for; null for a shared mesh.</summary>
    internal MeshRenderer? Owner { get; init; }

    /// <summary>What the window keeps for it.</summary>
    internal object? Upload { get; set; }

    public ReadOnlySpan<int> PartTriangles(int part)
    {
        var start = _partStarts[part];
        var end = part + 1 < _partStarts.Length ? _partStarts[part + 1] : _triangles.Length;
        return _triangles.AsSpan(start, end - start);
    }

    /// <summary>A mesh of its own with the same surface and bones.</summary>
    public Mesh Copy() => CopyFor(null);

    internal Mesh CopyFor(MeshRenderer? owner)
    {
        var copy = new Mesh { Name = Name, Owner = owner };
        RecordShape.Of(typeof(Mesh)).CopyFields(this, copy);
        return copy;
    }

    /// <summary>
    /// Replaces the whole surface, without bones; missing normals are computed. The arrays now belong to the mesh,
    /// which may write into them.
    /// </summary>
    public void Set(Vector3[] vertices, int[] triangles, Vector3[]? normals = null, Vector2[]? uvs = null, Color[]? colors = null, int[]? partStarts = null)
    {
        _vertices = vertices;
        _triangles = triangles;
        _uvs = uvs ?? [];
        _colors = colors ?? [];
        _partStarts = partStarts ?? [0];
        _normals = normals ?? [];
        (_boneWeights, _bindPoses) = ([], []);
        if (normals == null)
            RecalculateNormals();
        RecalculateBounds();
    }

    /// <summary>Moves the vertices. The same array may come again with other places in it, frame after frame.</summary>
    public void SetVertices(Vector3[] vertices)
    {
        _vertices = vertices;
        RecalculateBounds();
    }

    /// <summary>Moves the vertices within bounds that the caller knows.</summary>
    public void SetVertices(Vector3[] vertices, Bounds bounds)
    {
        (_vertices, _bounds) = (vertices, bounds);
        Change();
    }

    public void SetColors(Color[] colors)
    {
        _colors = colors;
        Change();
    }

    /// <summary>
    /// Hangs each vertex on its bones. A bind pose takes the mesh's space into that of its bone, as the bone stood when
    /// the surface was hung on it.
    /// </summary>
    public void SetBones(BoneWeights[] weights, Matrix4x4[] bindPoses)
    {
        if (weights.Length != _vertices.Length)
            throw new ArgumentException($"{_vertices.Length} vertices need as many weights, not {weights.Length}.");
        foreach (var (_, first, second, third, fourth) in weights)
            if (Math.Max(Math.Max((uint)first, (uint)second), Math.Max((uint)third, (uint)fourth)) >= bindPoses.Length)
                throw new ArgumentException($"A vertex hangs on a bone beyond the {bindPoses.Length} bind poses.");
        (_boneWeights, _bindPoses) = (weights, bindPoses);
        Change();
    }

    /// <summary>Smooth normals: each vertex gets the mean of its triangles, larger ones counting more.</summary>
    public void RecalculateNormals()
    {
        if (_normals.Length != _vertices.Length)
            _normals = new Vector3[_vertices.Length];
        var sums = _normals;
        Array.Clear(sums);
        for (var i = 0; i + 2 < _triangles.Length; i += 3)
        {
            var (a, b, c) = (_triangles[i], _triangles[i + 1], _triangles[i + 2]);
            var normal = Vector3.Cross(_vertices[b] - _vertices[a], _vertices[c] - _vertices[a]);
            sums[a] += normal;
            sums[b] += normal;
            sums[c] += normal;
        }
        for (var i = 0; i < sums.Length; i++)
            sums[i] = sums[i].LengthSquared() > 0 ? Vector3.Normalize(sums[i]) : Vector3.UnitY;
        Change();
    }

    public void RecalculateBounds()
    {
        var bounds = _vertices.Length == 0 ? default : new Bounds(_vertices[0], _vertices[0]);
        foreach (var vertex in _vertices)
            bounds = bounds.Include(vertex);
        _bounds = bounds;
        Change();
    }

    void Change()
    {
        Revision++;
        _fromAfar = null;
    }
}
