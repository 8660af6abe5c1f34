namespace Toolbox;

/// <summary>Drags over a part of a cylinder that lies along the forward axis.</summary>
public sealed class CylinderDragger : RoundDragger
{
    [Authored] internal float _height = 1f;

    /// <summary>The part of the full turn that belongs to the area.</summary>
    [Authored] internal float _angle = 180f;

    public override Vector3 ClosestPointInAreaByLocalPosition(Vector3 localPosition)
    {
        var corner = new Vector3(ArcTo(_angle), 0f, _height / 2f);
        return Vector3.Clamp(localPosition, -corner, corner);
    }

    public override Vector3 ConvertLocalPositionToTargetPosition(Vector3 localPosition)
    {
        var (sin, cos) = MathF.SinCos(localPosition.X / _radius);
        return Transform.Point(new(_radius * sin, _radius * cos, localPosition.Z));
    }

    public override Quaternion ConvertLocalPositionToTargetRotation(Vector3 localPosition) =>
        Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -localPosition.X / _radius);

    public override Vector3 ConvertTargetPositionToLocalPosition()
    {
        var place = base.ConvertTargetPositionToLocalPosition();
        return new(ArcOf(place.X, place.Y, _angle), 0f, place.Z);
    }

    /// <summary>A point of the surface itself, not of the plane that is rolled over it.</summary>
    public override Vector3 RandomLocalPositionInArea()
    {
        var random = App.Current.Random;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(random.Between(-_angle, _angle) / 2f));
        return new(-_radius * sin, _radius * cos, random.Between(-_height, _height) / 2f);
    }
}
