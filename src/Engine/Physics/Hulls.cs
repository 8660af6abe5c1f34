namespace Engine;

/// <summary>
/// A few convex lumps that stand for a mesh where bodies bump into it. Working them out takes long, so content may bring
/// them along.
/// </summary>
public sealed class Hulls : Asset
{
    [Authored] internal Vector3[][] _lumps = [];

    HullShape[]? _shapes;

    internal HullShape[] Shapes => _shapes ??= Array.ConvertAll(_lumps, static lump => new HullShape(lump));

    /// <summary>As many lumps as it takes to follow the form of a mesh.</summary>
    public static Hulls Around(Mesh mesh) => new() { Name = mesh.Name, _lumps = MeshPieces.Split(mesh) };

    /// <summary>A lump for each part of a mesh that was cut up by its author.</summary>
    public static Hulls OfParts(Mesh mesh)
    {
        var lumps = new Vector3[mesh.PartCount][];
        for (var part = 0; part < lumps.Length; part++)
        {
            var corners = new HashSet<Vector3>();
            foreach (var corner in mesh.PartTriangles(part))
                corners.Add(mesh.Vertices[corner]);
            lumps[part] = [.. corners];
        }
        return new() { Name = mesh.Name, _lumps = lumps };
    }
}
