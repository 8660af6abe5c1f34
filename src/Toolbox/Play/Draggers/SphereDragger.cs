namespace Toolbox;

/// <summary>Drags over a part of a ball.</summary>
public sealed class SphereDragger : RoundDragger
{
    // Right beside the top at 90 degrees the sideways way would have no end.
    const float FurthestTurn = 1.5550884f;

    /// <summary>The parts of the full turn to the sides, and to the front and back, that belong to the area.</summary>
    [Authored] internal float _xAngle = 180f;
    [Authored] internal float _zAngle = 180f;

    public override Vector3 ClosestPointInAreaByLocalPosition(Vector3 localPosition)
    {
        var corner = new Vector3(ArcTo(_xAngle), 0f, ArcTo(_zAngle));
        return Vector3.Clamp(localPosition, -corner, corner);
    }

    public override Vector3 ConvertLocalPositionToTargetPosition(Vector3 localPosition)
    {
        var slope = MathF.Tan(Math.Clamp(localPosition.X / _radius, -FurthestTurn, FurthestTurn));
        var (sin, cos) = MathF.SinCos(localPosition.Z / _radius);
        var reach = _radius / MathF.Sqrt(1f + slope * slope * cos * cos);
        return Transform.Point(new(slope * MathF.Abs(reach * cos), reach * cos, reach * sin));
    }

    public override Quaternion ConvertLocalPositionToTargetRotation(Vector3 localPosition) =>
        Angles.Between(Vector3.UnitY, ConvertLocalPositionToTargetPosition(localPosition) - Transform.Position);

    public override Vector3 ConvertTargetPositionToLocalPosition()
    {
        var place = base.ConvertTargetPositionToLocalPosition();
        return new(ArcOf(place.X, place.Y, _xAngle), 0f, ArcOf(place.Z, place.Y, _zAngle));
    }

    /// <summary>A point of the surface itself, not of the plane that is rolled over it.</summary>
    public override Vector3 RandomLocalPositionInArea()
    {
        var random = App.Current.Random;
        var aside = Angles.Around(Vector3.UnitZ, random.Between(-_xAngle, _xAngle) / 2f);
        var ahead = Angles.Around(Vector3.UnitX, random.Between(-_zAngle, _zAngle) / 2f);
        return Vector3.Transform(Vector3.UnitY * _radius, ahead * aside);
    }
}
