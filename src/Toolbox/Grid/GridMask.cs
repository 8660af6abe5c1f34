namespace Toolbox;

/// <summary>Which vertices of a grid belong to the layer beside it.</summary>
public sealed class GridMask : Component
{
    /// <summary>The outlines from which tools make the mask: what lies in an outer one, but in no inner one.</summary>
    [Authored] internal List<SplineContainer> _outerSplines = [];
    [Authored] internal List<SplineContainer> _innerSplines = [];
    [Authored] internal Transform? _samplerTrans;

    [Authored] internal List<bool> _masks = [];
    [Authored] internal List<float> _edges = [];

    public GridLayer? GridLayer => field ??= Get<GridLayer>();
    public List<SplineContainer> OuterSplines => _outerSplines;
    public List<SplineContainer> InnerSplines => _innerSplines;

    public List<bool> GetMasks(bool clone = false) => clone ? [.. _masks] : _masks;
    public List<float> GetEdges(bool clone = false) => clone ? [.. _edges] : _edges;

    public bool IsMask(int index) => index >= 0 && index < _masks.Count && _masks[index];
    public bool IsMask(int r, int c) => GridLayer?.GridMesh is { } mesh && IsMask(mesh.GetGridIndex(r, c));
}
