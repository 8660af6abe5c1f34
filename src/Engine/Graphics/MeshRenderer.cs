namespace Engine;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class MeshRenderer : SurfaceRenderer
{
    [Authored] internal Mesh? _mesh;

    public Mesh? Mesh { get => _mesh; set => _mesh = value; }

    internal override Mesh? Surface => _mesh.OrNull();

    /// <summary>A mesh that only this renderer shows, to be bent and dented: the shared one is copied at the first call.</summary>
    public Mesh? OwnMesh()
    {
        if (_mesh.Exists() && _mesh.Owner != this)
            _mesh = _mesh.CopyFor(this);
        return _mesh.OrNull();
    }
}
