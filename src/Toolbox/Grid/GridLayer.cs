namespace Toolbox;

/// <summary>A part of a grid that is painted by itself, up to its own heights. The mask beside it says where it lies.</summary>
public sealed class GridLayer : Component
{
    [Authored] internal GridMesh? _gridMesh;

    /// <summary>How softly the heights fall off at the edge, for the tools that make the weights.</summary>
    [Authored] internal float _stretchSoftness = 0.001f;
    [Authored] internal Curve _softnessCurve = Curve.EaseInOut;
    [Authored] internal float _stretchHeight = 0.05f;

    /// <summary>One a vertex: the share of the height that it may reach.</summary>
    [Authored] internal List<float> _stretchWeights = [];

    /// <summary>Paints in the layer's colour, whatever the brush says.</summary>
    [Authored] internal bool _useSelfColor;
    [Authored] internal Color _selfColor = Color.White;

    List<float> _heights = [];

    public GridMesh? GridMesh => _gridMesh.OrNull();
    public GridMask? GridMask => field ??= Get<GridMask>();
    public float StretchSoftness { get => _stretchSoftness; set => _stretchSoftness = Math.Max(value, 0.001f); }
    public Curve SoftnessCurve { get => _softnessCurve; set => _softnessCurve = value; }
    public float StretchHeight { get => _stretchHeight; set => _stretchHeight = Math.Max(value, 0f); }
    public bool useSelfColor { get => _useSelfColor; set => _useSelfColor = value; }
    public Color selfColor { get => _selfColor; set => _selfColor = value; }

    /// <summary>How high each vertex may be painted; a clone is the caller's own.</summary>
    public List<float> GetHeights(bool clone = false) => clone ? [.. _heights] : _heights;

    protected override void OnCreated() => _heights = _stretchWeights.ConvertAll(weight => weight * _stretchHeight);
}
