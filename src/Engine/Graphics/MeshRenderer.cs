namespace Engine;

/// <summary>Shows a mesh at its object's place.</summary>
public sealed class MeshRenderer : SurfaceRenderer
{
    [Authored] internal Mesh? _mesh;

    public Mesh? Mesh { get => _mesh; set => _mesh = value; }

    internal override Mesh? Surface => _mesh.OrNull();
}
