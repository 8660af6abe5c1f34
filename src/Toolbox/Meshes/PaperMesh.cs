namespace Toolbox;

/// <summary>A mesh that is bent, and how it lay before.</summary>
sealed class PaperMesh(MeshRenderer filter)
{
    Mesh? _mesh;
    Vector3[] _orginPositions = [];
    Vector3[] _newPositions = [];

    /// <summary>Gives every vertex a new place, worked out from its first one, both in the control's space.</summary>
    public void Bend(PaperControl control)
    {
        if (filter.IsMissing() || !TryInit(control.Transform))
            return;
        var back = control.Transform.ToWorld * filter.Transform.ToLocal;
        for (var i = 0; i < _orginPositions.Length; i++)
            _newPositions[i] = Vector3.Transform(control.Bend(_orginPositions[i]), back);
        _mesh!.SetVertices(_newPositions);
        _mesh.RecalculateNormals();
    }

    bool TryInit(Transform root)
    {
        if (_mesh != null)
            return true;
        _mesh = filter.OwnMesh();
        if (_mesh == null)
            return false;
        var toRoot = filter.Transform.ToWorld * root.ToLocal;
        _newPositions = _mesh.Vertices.ToArray();
        _orginPositions = Array.ConvertAll(_newPositions, vertex => Vector3.Transform(vertex, toRoot));
        return true;
    }
}
