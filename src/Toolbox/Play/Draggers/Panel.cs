namespace Toolbox;

/// <summary>The plane in which an object lies: through its place, square to its up axis.</summary>
static class Panel
{
    /// <summary>Where the main camera sees a pixel on the plane; nowhere when it sees only the plane's edge.</summary>
    public static Vector3? Find(Transform panel, Vector3 pointer) =>
        Camera.Main?.RayThrough(new(pointer.X, pointer.Y)).Meet(panel.Position, panel.Up);
}
