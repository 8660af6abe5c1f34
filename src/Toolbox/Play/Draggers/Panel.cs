namespace Toolbox;

/// <summary>The plane in which an object lies: through its place, square to its up axis.</summary>
static class Panel
{
    /// <summary>Where the main camera sees a pixel on the plane; nowhere when it sees only the plane's edge.</summary>
    public static Vector3? Find(Transform panel, Vector3 pointer)
    {
        if (Camera.Main is not { } camera)
            return null;
        var ray = camera.RayThrough(new(pointer.X, pointer.Y));
        return MathUtils.RayPlaneIntersect(ray.Origin, ray.Direction, panel.Up, panel.Position);
    }
}
