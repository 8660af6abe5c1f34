namespace Engine;

/// <summary>What the physics knows of a mesh, worked out once for all colliders that share it.</summary>
sealed class MeshForm(Mesh mesh)
{
    readonly Lazy<MeshTree> _tree = new(() => new(mesh));
    readonly Lazy<HullShape[]> _pieces = new(() => Array.ConvertAll(MeshPieces.Split(mesh), static piece => new HullShape(piece)));
    HullShape[]? _hull;
    Vector3? _centroid;
    Task? _preparingSearch;
    Task? _preparingPieces;

    public int Revision { get; } = mesh.Revision;
    public Mesh Mesh => mesh;
    public MeshTree Tree => _tree.Value;

    /// <summary>One hull around the whole mesh.</summary>
    public HullShape[] Hull => _hull ??= [new(MeshPieces.Hull(mesh.Vertices))];

    /// <summary>Hulls that follow the mesh's own form.</summary>
    public HullShape[] Pieces => _pieces.Value;

    /// <summary>The middle of the enclosed volume.</summary>
    public Vector3 Centroid => _centroid ??= FindCentroid();

    /// <summary>Works out on a worker what takes long, so that the first search doesn't have to.</summary>
    public void PrepareSearch() => _preparingSearch ??= Task.Run(() => _tree.Value);

    /// <summary>The same for the first knock.</summary>
    public void PreparePieces() => _preparingPieces ??= Task.Run(() => _pieces.Value);

    // Each triangle and the middle of the box span a piece of the volume; pieces seen from behind count negative.
    Vector3 FindCentroid()
    {
        var vertices = mesh.Vertices;
        var corners = mesh.Triangles;
        var middle = mesh.Bounds.Center;
        var sum = Vector3.Zero;
        var volume = 0f;
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            var (a, b, c) = (vertices[corners[i]] - middle, vertices[corners[i + 1]] - middle, vertices[corners[i + 2]] - middle);
            var piece = Vector3.Dot(a, Vector3.Cross(b, c));
            sum += (a + b + c) / 4f * piece;
            volume += piece;
        }
        var centroid = middle + sum / volume;
        return mesh.Bounds.Contains(centroid) ? centroid : middle;
    }
}
