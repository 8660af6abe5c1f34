namespace Engine;

/// <summary>
/// Shows a mesh that bends with its bones. Any objects can be bones; they, the root bone and the mesh may be exchanged
/// at any time.
/// </summary>
public sealed class SkinnedRenderer : SurfaceRenderer
{
    [Authored] internal Mesh? _mesh;
    [Authored] internal Transform? _rootBone;
    [Authored] internal Transform?[] _bones = [];

    readonly Mesh _posed = new() { Name = "posed" };
    Matrix4x4[] _moves = [];
    (Mesh? Mesh, int Revision, int Places) _posedFor;

    public Mesh? Mesh { get => _mesh; set => _mesh = value; }

    /// <summary>Takes along what hangs on empty slots, when it is one of the bones.</summary>
    public Transform? RootBone { get => _rootBone; set => Change(ref _rootBone, value); }

    /// <summary>In the order of the mesh's bind poses; slots may be empty.</summary>
    public IReadOnlyList<Transform?> Bones
    {
        get => _bones;
        set => Change(ref _bones, value as Transform?[] ?? [.. value]);
    }

    internal override Mesh? Surface
    {
        get
        {
            if (_mesh.IsMissing())
                return null;
            var now = (_mesh, _mesh.Revision, CountMoves());
            if (_posedFor != now)
                Bake(_posed);
            _posedFor = now;
            return _posed;
        }
    }

    /// <summary>
    /// Gives another mesh the surface as the bones hold it now, seen from this object: for a collider that keeps up with it.
    /// The mesh keeps its arrays from call to call.
    /// </summary>
    public void Bake(Mesh target)
    {
        var source = _mesh.OrNull() ?? new Mesh();
        FindMoves(source._bindPoses);
        var count = source._vertices.Length;
        var (vertices, normals) = target._vertices.Length == count && target._normals.Length == count
            ? (target._vertices, target._normals)
            : (new Vector3[count], new Vector3[count]);
        for (var i = 0; i < count; i++)
        {
            var move = i < source._boneWeights.Length ? Blend(source._boneWeights[i]) : Matrix4x4.Identity;
            vertices[i] = Vector3.Transform(source._vertices[i], move);
            normals[i] = Vector3.TransformNormal(i < source._normals.Length ? source._normals[i] : Vector3.UnitY, move).Unit();
        }
        target.Set(vertices, source._triangles, normals, source._uvs, source._colors, source._partStarts);
    }

    // Revisions only grow, so their sum changes with each of them.
    int CountMoves()
    {
        var sum = Transform.Revision;
        foreach (var bone in _bones)
            if (bone.Exists())
                sum += bone.Revision + 1;
        return sum;
    }

    // How each bone has moved the mesh's space since the mesh was hung on it.
    void FindMoves(Matrix4x4[] bindPoses)
    {
        if (_moves.Length != bindPoses.Length)
            _moves = new Matrix4x4[bindPoses.Length];
        var toLocal = Transform.ToLocal;
        var root = _rootBone.Exists() ? Array.IndexOf(_bones, _rootBone) : -1;
        var rest = root >= 0 && root < bindPoses.Length ? bindPoses[root] * _rootBone!.ToWorld * toLocal : Matrix4x4.Identity;
        for (var i = 0; i < _moves.Length; i++)
            _moves[i] = i < _bones.Length && _bones[i] is { IsDestroyed: false } bone ? bindPoses[i] * bone.ToWorld * toLocal : rest;
    }

    Matrix4x4 Blend(in BoneWeights weights)
    {
        var shares = weights.Shares;
        var blend = _moves[weights.First] * shares.X;
        if (shares.Y != 0f)
            blend += _moves[weights.Second] * shares.Y;
        if (shares.Z != 0f)
            blend += _moves[weights.Third] * shares.Z;
        if (shares.W != 0f)
            blend += _moves[weights.Fourth] * shares.W;
        return blend;
    }

    void Change<T>(ref T field, T value)
    {
        field = value;
        _posedFor = default;
    }
}
