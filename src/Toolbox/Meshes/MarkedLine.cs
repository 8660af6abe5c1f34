namespace Toolbox;

/// <summary>A straight line on the ground, about which things are turned. What lies to its right moves.</summary>
readonly record struct MarkedLine(Vector3 Start, Vector3 End)
{
    public Vector3 Direction { get; } = (End - Start).Unit();

    /// <param name="value">How far it stands from the origin.</param>
    /// <param name="degrees">How far it is turned about the origin.</param>
    public static MarkedLine CalculateLinePoints(float value, float degrees)
    {
        var turn = Angles.Around(Vector3.UnitY, degrees);
        return new(Vector3.Transform(new(value, 0, 1), turn), Vector3.Transform(new(value, 0, -1), turn));
    }

    /// <summary>The shortest way from the line to a point.</summary>
    public Vector3 Point2LineVec(Vector3 target)
    {
        var offset = target - Start;
        return offset - Direction * Vector3.Dot(offset, Direction);
    }

    public bool IsVertexOnMarkLineRight(Vector3 vertex)
    {
        var way = Point2LineVec(vertex);
        return (End.Z - Start.Z) * way.X - (End.X - Start.X) * way.Z > 0f;
    }

    /// <summary>Turns a direction about the line.</summary>
    public Vector3 Turn(Vector3 direction, float degrees) => Vector3.Transform(direction, Angles.Around(Direction, degrees));

    public Vector3 TurnPoint(Vector3 point, float degrees) => Start + Turn(point - Start, degrees);
}
