namespace Toolbox;

/// <summary>Lets a collider keep up with a mesh that bends with its bones, every few frames.</summary>
public sealed class DynamicMeshCollider : Component
{
    [Authored] internal SkinnedRenderer? _smr;
    [Authored] internal MeshCollider? _meshCollider;

    /// <summary>In frames.</summary>
    [Authored] internal int _refreshRate = 10;

    /// <summary>Only when <see cref="UpdateManually"/> is called.</summary>
    [Authored] internal bool _isManually;

    readonly Mesh _mesh = new() { Name = "baked" };
    int _curFrame;

    public void UpdateManually()
    {
        if (_smr.IsMissing() || _meshCollider.IsMissing())
            return;
        _smr.Bake(_mesh);
        _meshCollider.Mesh = _mesh;
    }

    protected override void OnFrame()
    {
        if (_isManually || ++_curFrame < _refreshRate)
            return;
        _curFrame = 0;
        UpdateManually();
    }
}
