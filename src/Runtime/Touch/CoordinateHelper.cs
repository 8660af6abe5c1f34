namespace Runtime;

/// <summary>Leads from the screen into the world and from the world onto the interface.</summary>
public static class CoordinateHelper
{
    /// <summary>The world point below a pixel that is as far from the camera as the follower: it drags a thing along.</summary>
    public static Vector3 WorldFollowMousePos(Transform follower, Camera camera, Vector2 screen) =>
        camera.RayThrough(screen).Meet(follower.Position, camera.Transform.Forward) ?? follower.Position;

    /// <summary>
    /// Where a world point appears on a canvas, seen from the canvas's pivot; zero when it can't be seen there.
    /// </summary>
    public static Vector2 WorldToUIPos(Camera camera, Vector3 point, Canvas canvas, Camera? canvasCamera = null)
    {
        var screen = camera.WorldToScreen(point);
        return (canvasCamera ?? canvas.Camera) is { } eye && canvas.Rect.TryFromScreen(eye, new(screen.X, screen.Y), out var place)
            ? place
            : Vector2.Zero;
    }
}
