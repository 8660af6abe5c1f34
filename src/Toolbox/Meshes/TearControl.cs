namespace Toolbox;

/// <summary>Peels a sheet back: the farther a vertex lies from the line, the more it's turned about it.</summary>
public sealed class TearControl : PaperControl
{
    /// <summary>Degrees for each unit of distance, over the progress.</summary>
    [Authored] internal Curve _angleCurve = Curve.EaseInOut;
    [Authored] internal float _angleFrom;
    [Authored] internal float _angleTo = 180f;

    /// <summary>Turns downwards.</summary>
    [Authored] internal bool _isReverse;

    /// <summary>The line's, in degrees.</summary>
    [Authored] internal float _direction;

    float _angle;

    private protected override float LineDirection => _direction;

    public void Tear(float value) => SetProgress(value);

    public float GetAngleValue(float value) => Between(_angleFrom, _angleTo, _angleCurve, value);

    private protected override void Prepare() => _angle = _isReverse ? -GetAngleValue(_progress) : GetAngleValue(_progress);

    private protected override Vector3 Move(Vector3 vertex) => Line.TurnPoint(vertex, _angle * Line.Point2LineVec(vertex).Length());
}
