namespace Toolbox;

/// <summary>Bends the mesh of its object into an arc: a page, a pen, a stalk.</summary>
public sealed class ZynBender : Component
{
    /// <summary>Bends whenever <see cref="BendValue"/> has changed, not only when told to.</summary>
    [Authored] internal bool _updateEveryFrame;
    [Authored] internal bool _recalculateNormals = true;

    /// <summary>The axis that becomes the arc: z, y or x for X, Y or Z.</summary>
    [Authored] internal Axis _bendDirection = Axis.Y;

    /// <summary>One by the radius of the arc; 0 is straight, below 0 it bends the other way.</summary>
    [Authored] internal float _bendValue;

    /// <summary>Bends what lies below the object's origin, too.</summary>
    [Authored] internal bool _mirrored;

    Mesh? _mesh;
    Vector3[] _originalVertices = [];
    Vector3[] _workingVertices = [];
    float _shownBend;

    public float BendValue { get => _bendValue; set => _bendValue = value; }

    /// <summary>Takes the mesh that its object shows now as the straight one.</summary>
    public void InitMeshInfo()
    {
        _mesh = Get<MeshRenderer>()?.OwnMesh();
        if (_mesh.IsMissing())
            return;
        _originalVertices = _mesh.Vertices.ToArray();
        _workingVertices = [.. _originalVertices];
    }

    /// <summary>Bends at once.</summary>
    public void BendObjectByValue(float value)
    {
        _bendValue = value;
        Bending();
    }

    /// <summary>Shows the mesh as it is to be bent now.</summary>
    public void Bending()
    {
        if (_mesh.IsMissing())
            return;
        _shownBend = _bendValue;
        for (var i = 0; i < _workingVertices.Length; i++)
            _workingVertices[i] = BendVertex(_originalVertices[i], _bendValue);
        _mesh.SetVertices(_workingVertices);
        if (_recalculateNormals)
            _mesh.RecalculateNormals();
    }

    /// <summary>Where a bend puts a place of the straight mesh.</summary>
    public Vector3 BendVertex(Vector3 vert, float val)
    {
        if (val == 0f || vert.Y < 0f && !_mirrored)
            return vert;
        switch (_bendDirection)
        {
            case Axis.X:
                (vert.X, vert.Z) = Bend(vert.X, vert.Z, val);
                break;
            case Axis.Y:
                (vert.X, vert.Y) = Bend(vert.X, vert.Y, val);
                break;
            default:
                (vert.Z, vert.X) = Bend(vert.Z, vert.X, val);
                break;
        }
        return vert;
    }

    protected override void OnCreated() => InitMeshInfo();

    protected override void OnFrame()
    {
        if (_updateEveryFrame && _shownBend != _bendValue)
            Bending();
    }

    // Written without the radius, which has no end for a bend that can hardly be seen.
    static (float Out, float Along) Bend(float outwards, float along, float value)
    {
        var angle = along * value;
        var half = MathF.Sin(angle / 2f);
        return (outwards * MathF.Cos(angle) - 2f * half * half / value, (outwards + 1f / value) * MathF.Sin(angle));
    }
}
