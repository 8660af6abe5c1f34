namespace Game;

/// <summary>How a screw flies from its hole to another one, or into the basket.</summary>
static class ScrewFlight
{
    /// <summary>Lets it fly and come upright. The ropes of the hole that it was taken from follow it.</summary>
    /// <param name="goal">It may move, too.</param>
    /// <param name="swell">In mid-flight the screw comes closer to the player, and grows by this share.</param>
    /// <param name="begins">Called when it takes off.</param>
    public static Motion Begin(Transform screw, Func<Vector3> goal, float seconds, Hole? takenFrom, float swell = 0f, Action? begins = null)
    {
        var (start, turn, size) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        return Motion.Value(0f, 1f, seconds, t =>
        {
            screw.Position = Vector3.Lerp(start, goal(), t);
            screw.LocalRotation = Quaternion.Slerp(turn, Quaternion.Identity, t);
            screw.LocalScale = Vector3.Lerp(size, Vector3.One, t) * (1f + swell * MathF.Sin(t * MathF.PI));
            takenFrom?.SyncRopes(screw, t);
        }).Eased(Ease.InOutSine).First(() =>
        {
            begins?.Invoke();
            (start, turn, size) = (screw.Position, screw.LocalRotation, screw.LocalScale);
        });
    }

    /// <summary>
    /// Hands the screw over to the camera that shows this layer, at the depth of its goal there. Board and table are seen by
    /// two; a screw that changes sides stays where the player sees it.
    /// </summary>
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
