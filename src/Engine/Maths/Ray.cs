namespace Engine;

/// <summary>A half line; the direction has length one.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    // Below this it runs along a plane, and meets it anywhere or nowhere.
    const float LeastSlope = 1e-5f;

    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where its line meets the plane through a point, square to the normal; nowhere when it runs beside it.</summary>
    public Vector3? Meet(Vector3 point, Vector3 normal)
    {
        var slope = Vector3.Dot(Direction, normal);
        return MathF.Abs(slope) < LeastSlope ? null : At(Vector3.Dot(point - Origin, normal) / slope);
    }
}
