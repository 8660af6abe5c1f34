namespace Toolbox;

/// <summary>
/// Refines the mesh beside it within a box, so that it can be bent there: edges are halved until none is longer than wanted.
/// </summary>
public sealed class MeshSubdivision : Component
{
    /// <summary>In the object's own space, as the size.</summary>
    [Authored] internal Vector3 _areaCenter;
    [Authored] internal Vector3 _areaSize = Vector3.One;
    [Authored] internal ESubdivisionMoment _moment = ESubdivisionMoment.Manual;
    [Authored] internal float _edgePercision = 0.25f;

    /// <summary>Gives the result to the collider as well.</summary>
    [Authored] internal bool _ifSyncCollider = true;

    Mesh? _mesh;

    public MeshRenderer? MFilter => field ??= Get<MeshRenderer>();

    /// <summary>Refines the mesh and shows the result.</summary>
    public void Subdivision()
    {
        if (MFilter?.Mesh.Exists() != true)
            return;
        SubdivisionMesh();
        MFilter.Mesh = _mesh;
        if (_ifSyncCollider && Get<MeshCollider>() is { } collider)
            collider.Mesh = _mesh;
    }

    /// <summary>Makes the refined mesh and keeps it.</summary>
    public void SubdivisionMesh()
    {
        if (MFilter?.Mesh.OrNull() is not { } source)
        {
            Journal.Error("未找到需要细分的网格！！！", this);
            return;
        }
        Journal.Info($"Subdivision Begin -> vertices: {source.Vertices.Length}, triangles: {source.Triangles.Length}", this);
        _mesh = new MeshRefinement(source, IsVertexInArea, _edgePercision).Refine();
        Journal.Info($"Subdivision End -> vertices: {_mesh.Vertices.Length}, triangles: {_mesh.Triangles.Length}", this);
    }

    /// <summary>The faces of the box don't belong to it.</summary>
    public bool IsVertexInArea(Vector3 vertex)
    {
        var (offset, half) = (Vector3.Abs(vertex - _areaCenter), _areaSize / 2f);
        return offset.X < half.X && offset.Y < half.Y && offset.Z < half.Z;
    }

    protected override void OnCreated()
    {
        if (_moment == ESubdivisionMoment.Created)
            Subdivision();
    }

    protected override void OnFirstFrame()
    {
        if (_moment == ESubdivisionMoment.Started)
            Subdivision();
    }
}
