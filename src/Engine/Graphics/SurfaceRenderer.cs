namespace Engine;

/// <summary>
/// A renderer that shows a surface under the scene's light. Each part of the surface takes the material of its number,
/// and the last one when there are too few; materials beyond the parts are drawn over the whole surface.
/// </summary>
public abstract class SurfaceRenderer : Renderer
{
    [Authored] internal Material?[] _materials = [];
    [Authored] internal bool _throwsShadow = true;
    [Authored] internal bool _standsStill;

    Bounds _worldBounds;
    (Mesh? Mesh, int MeshRevision, int PlaceRevision) _boundsOf = (null, -1, -1);

    /// <summary>Shared with every renderer that names the same; keep the list to put it back after a change of looks.</summary>
    public IReadOnlyList<Material?> Materials
    {
        get => _materials;
        set => _materials = value as Material?[] ?? [.. value];
    }

    /// <summary>The first material.</summary>
    public Material? Material
    {
        get => _materials.Length > 0 ? _materials[0] : null;
        set => _materials = _materials.Length > 1 ? [value, .. _materials.AsSpan(1)] : [value];
    }

    public bool ThrowsShadow { get => _throwsShadow; set => _throwsShadow = value; }

    /// <summary>
    /// Whether it hardly ever moves or changes its look. The window keeps the picture of such things until one does,
    /// and draws only the others in every frame.
    /// </summary>
    public bool StandsStill { get => _standsStill; set => _standsStill = value; }

    public override Bounds WorldBounds
    {
        get
        {
            if (Surface is not { } mesh)
                return Bounds.Around(Transform.Position, Vector3.Zero);
            var toWorld = SurfaceToWorld;
            var current = (mesh, mesh.Revision, Transform.Revision);
            if (_boundsOf != current)
                (_boundsOf, _worldBounds) = (current, mesh.Bounds.Transform(toWorld));
            return _worldBounds;
        }
    }

    /// <summary>What is drawn.</summary>
    internal abstract Mesh? Surface { get; }

    internal virtual Matrix4x4 SurfaceToWorld => Transform.ToWorld;

    /// <summary>A material that only this renderer uses: the shared one is copied at the first call.</summary>
    public Material? OwnMaterial(int index = 0)
    {
        if (index >= _materials.Length || _materials[index] is not { } material)
            return null;
        if (material.Owner == this)
            return material;
        var own = material.CopyFor(this);
        _materials = [.. _materials];
        _materials[index] = own;
        return own;
    }

    /// <summary>Called once a frame for each camera that draws it, before <see cref="Surface"/> is read.</summary>
    internal virtual void Prepare(Camera camera) { }
}
