namespace Toolbox;

/// <summary>
/// Bends sheets of paper on one side of a line that wanders with the progress. The line lies on the component's own ground.
/// However often the progress changes, the sheets are bent once a frame, and always from how they lay at first.
/// </summary>
public abstract class PaperControl : Component
{
    /// <summary>The sheets; they need enough vertices to bend.</summary>
    [Authored] internal List<MeshRenderer> _meshs = [];

    /// <summary>From 0 to 1.</summary>
    [Authored] internal float _progress;
    [Authored] internal Curve _lineCurve = Curve.EaseInOut;
    [Authored] internal float _lineFrom;
    [Authored] internal float _lineTo = 5f;

    readonly List<PaperMesh> _papers = [];
    bool _isDirty;

    public void AddMesh(MeshRenderer meshFilter)
    {
        _meshs.Add(meshFilter);
        _isDirty = true;
    }

    /// <summary>To be called after the progress was set in the template's field.</summary>
    public virtual void OnProgressChanged() => SetProgress(_progress);

    public float GetLineValue(float value) => Between(_lineFrom, _lineTo, _lineCurve, value);

    protected override void OnFrame()
    {
        if (!_isDirty)
            return;
        _isDirty = false;
        for (var i = _papers.Count; i < _meshs.Count; i++)
            _papers.Add(new(_meshs[i]));
        Line = MarkedLine.CalculateLinePoints(GetLineValue(_progress), LineDirection);
        Prepare();
        foreach (var paper in _papers)
            paper.Bend(this);
    }

    internal Vector3 Bend(Vector3 vertex) => Line.IsVertexOnMarkLineRight(vertex) ? Move(vertex) : vertex;

    private protected MarkedLine Line { get; private set; }

    /// <summary>How far the line is turned about the up axis, in degrees.</summary>
    private protected abstract float LineDirection { get; }

    /// <summary>Works out what is the same for all vertices.</summary>
    private protected abstract void Prepare();

    /// <summary>Where a vertex on the moving side of the line goes.</summary>
    private protected abstract Vector3 Move(Vector3 vertex);

    private protected void SetProgress(float value)
    {
        _progress = Math.Clamp(value, 0f, 1f);
        _isDirty = true;
    }

    private protected static float Between(float from, float to, Curve curve, float value) =>
        float.Lerp(from, to, Math.Clamp(curve.At(value), 0f, 1f));
}
