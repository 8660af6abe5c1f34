namespace Toolbox;

/// <summary>The plane in which an object lies: through its place, square to its up axis.</summary>
static class Panel
{
    // Below this the line of sight runs along the plane, and meets it anywhere or nowhere.
    const float LeastSlope = 1e-5f;

    /// <summary>Where the main camera sees a pixel on the plane; false when it sees only the plane's edge.</summary>
    public static bool TryFind(Transform panel, Vector3 pointer, out Vector3 point)
    {
        point = default;
        if (Camera.Main is not { } camera)
            return false;
        var (ray, up) = (camera.RayThrough(new(pointer.X, pointer.Y)), panel.Up);
        var slope = Vector3.Dot(ray.Direction, up);
        if (MathF.Abs(slope) < LeastSlope)
            return false;
        point = ray.At(Vector3.Dot(panel.Position - ray.Origin, up) / slope);
        return true;
    }
}
