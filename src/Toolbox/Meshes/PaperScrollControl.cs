namespace Toolbox;

/// <summary>Bends a sheet up around a cylinder, or rolls it up.</summary>
public sealed class PaperScrollControl : PaperControl
{
    // Shorter half turns can't be seen.
    const float LeastTurn = 0.01f;
    const float LeastRadius = 0.01f;
    const float LeastThickness = 0.001f;

    [Authored] internal EScrollMode _scrollMode;

    /// <summary>How far a torn sheet is bent, in degrees.</summary>
    [Authored] internal float _tearAngle = 75f;

    /// <summary>How large each half turn of a roll is, compared with the one before.</summary>
    [Authored] internal float _scrollShrink = 0.9f;
    [Authored] internal Curve _radiusCurve = Curve.Constant(1f);

    /// <summary>From the middle of the sheet to its upper or lower face, in the world.</summary>
    [Authored] internal float _meshThickness = 1f;

    /// <summary>The line's direction in degrees, over the progress.</summary>
    [Authored] internal Curve _dirCurve = Curve.Constant(1f);

    bool _isForward;
    float _dirForward;
    float _radius;
    float _thickness;

    private protected override float LineDirection => GetDirValue(_progress, _isForward);

    /// <param name="forward">Whether the line has this direction, instead of that of the curve.</param>
    public void Scroll(float value, bool forward, float direction)
    {
        (_isForward, _dirForward) = (forward, direction);
        SetProgress(value);
    }

    public override void OnProgressChanged() => Scroll(_progress, forward: false, direction: 0f);

    public float GetProgress() => _progress;
    public float GetDirValue(float value, bool forward) => forward ? _dirForward : _dirCurve.At(value);
    public float GetScrollRadius(float value) => Math.Max(_radiusCurve.At(value), LeastRadius);

    private protected override void Prepare()
    {
        _radius = GetScrollRadius(_progress);
        _thickness = Math.Max(Vector3.TransformNormal(new(0, _meshThickness, 0), Transform.ToLocal).Length(), LeastThickness);
    }

    private protected override Vector3 Move(Vector3 vertex) => _scrollMode == EScrollMode.Tear ? TearUp(vertex) : RollUp(vertex);

    Vector3 TearUp(Vector3 vertex)
    {
        var ground = vertex with { Y = 0f };
        var way = Line.Point2LineVec(ground);
        var bent = Math.Min(way.Length(), float.DegreesToRadians(_tearAngle) * _radius);
        var beyond = way.Length() - bent;
        var degrees = float.RadiansToDegrees(bent / _radius);
        var normal = Line.Turn(Vector3.UnitY, 2f * degrees);
        return Line.TurnPoint(ground - way.Unit() * beyond, degrees)
            + normal * _thickness * LayerOf(vertex)
            + Line.Turn(normal, -90f) * beyond;
    }

    // Each half turn stands on the other side of the one before, and is smaller by the shrinking.
    Vector3 RollUp(Vector3 vertex)
    {
        var way = Line.Point2LineVec(vertex);
        var (rest, outwards) = (way.Length(), way.Unit());
        var (turn, diameter, height, degrees) = (MathF.PI * _radius, 2f * _radius, 0f, 0f);
        while (turn >= LeastTurn && turn <= rest)
        {
            rest -= turn;
            height += diameter;
            degrees += 180f;
            diameter *= -_scrollShrink;
            turn *= _scrollShrink;
        }
        var inner = MathF.Abs(diameter / 2f) * (1f - LayerOf(vertex) * Math.Max(1f - _scrollShrink, 0f));
        return vertex - way
            + Line.Turn(outwards, 90f) * (height + diameter / 2f)
            + Line.Turn(outwards, degrees + rest * 180f / turn - 90f) * inner;
    }

    // -1 for the lower face, 1 for the upper one.
    float LayerOf(Vector3 vertex) => Math.Clamp(vertex.Y / _thickness, -1f, 1f);
}
