namespace Engine;

/// <summary>An upright box in space, given by its corners.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

    public Bounds Include(Vector3 point) => new(Vector3.Min(Min, point), Vector3.Max(Max, point));
    public Bounds Include(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    /// <summary>Whether the two share any point, a touching face included.</summary>
    public bool Overlaps(in Bounds other) =>
        Min.X <= other.Max.X && other.Min.X <= Max.X
        && Min.Y <= other.Max.Y && other.Min.Y <= Max.Y
        && Min.Z <= other.Max.Z && other.Min.Z <= Max.Z;

    /// <summary>Whether a ray, given by one divided by its direction, meets the box within a length.</summary>
    internal bool IsOnRay(Vector3 origin, Vector3 inverseDirection, float length)
    {
        var a = (Min - origin) * inverseDirection;
        var b = (Max - origin) * inverseDirection;
        var near = Vector3.Min(a, b);
        var far = Vector3.Max(a, b);
        return Math.Max(0f, Math.Max(near.X, Math.Max(near.Y, near.Z))) <= Math.Min(length, Math.Min(far.X, Math.Min(far.Y, far.Z)));
    }

    /// <summary>The upright box around this one after it was moved and turned.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        var center = Vector3.Transform(Center, matrix);
        var half = Size / 2;
        var extent = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
            + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
            + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
        return new(center - extent, center + extent);
    }
}
