namespace Toolbox;

/// <summary>A brush for grids: how large and how high it paints, and how its paint flows.</summary>
public sealed class GridPaintPen : Component
{
    // Nothing divides by less, and no stroke needs endless steps.
    const float Least = 0.001f;

    [Authored] internal float _height = 0.1f;
    [Authored] internal float _radius = 0.1f;
    [Authored] internal Curve _startCurve = Curve.EaseInOut;
    [Authored] internal Curve _endCurve = Curve.EaseInOut;
    [Authored] internal float _paintSpace = 0.1f;
    [Authored] internal float _paintDelay;
    [Authored] internal float _flowSpeed = 0.1f;
    [Authored] internal bool _isConnect;
    [Authored] internal Vector3 _trailScale = Vector3.One;

    /// <summary>At the middle of a stamp.</summary>
    public float Height { get => Math.Max(_height, Least); set => _height = value; }

    /// <summary>In the grid's own units.</summary>
    public float Radius { get => Math.Max(_radius, Least); set => _radius = value; }

    /// <summary>The share of the height at which paint starts, over the brush's influence: 0 at its edge, 1 in its middle.</summary>
    public Curve StartCurve { get => _startCurve; set => _startCurve = value; }

    /// <summary>The share of the height at which paint ends.</summary>
    public Curve EndCurve { get => _endCurve; set => _endCurve = value; }

    /// <summary>From one stamp of a stroke to the next.</summary>
    public float PaintSpace { get => Math.Max(_paintSpace, Least); set => _paintSpace = value; }

    /// <summary>Seconds before a stamp begins to grow.</summary>
    public float PaintDelay { get => Math.Max(_paintDelay, 0f); set => _paintDelay = value; }

    /// <summary>A stamp has grown when the flow has come as far as the radius.</summary>
    public float FlowSpeed { get => Math.Max(_flowSpeed, Least); set => _flowSpeed = value; }

    /// <summary>Fills the ways between the stamps of a stroke.</summary>
    public bool IsConnect { get => _isConnect; set => _isConnect = value; }

    /// <summary>For effects that follow the brush.</summary>
    public Vector3 TrailScale => _trailScale;
}
