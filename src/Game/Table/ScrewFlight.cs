namespace Game;

/// <summary>Board and table are seen by two cameras. A screw that changes sides stays where the player sees it.</summary>
static class ScrewFlight
{
    /// <summary>Hands the screw over to the camera that shows this layer, at the depth of its goal there.</summary>
    public static void EnterView(Transform screw, int layer, Vector3 goal)
    {
        var (from, to) = (Camera.Showing(screw.Object.Layer), Camera.Showing(layer));
        screw.Object.SetLayers(layer);
        if (from == null || to == null || from == to)
            return;
        var seen = from.WorldToScreen(screw.Position);
        var depth = to.WorldToScreen(goal).Z;
        var size = PixelsPerUnit(from, seen.Z) / PixelsPerUnit(to, depth);
        screw.Position = to.ScreenToWorld(seen with { Z = depth });
        screw.Rotation = to.Transform.Rotation * Quaternion.Inverse(from.Transform.Rotation) * screw.Rotation;
        screw.LocalScale *= size;
    }

    static float PixelsPerUnit(Camera camera, float distance) => camera.PixelArea.Height / camera.HeightAt(distance);
}
