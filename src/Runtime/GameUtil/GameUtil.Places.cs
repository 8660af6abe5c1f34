namespace Runtime;

public static partial class GameUtil
{
    /// <summary>The first thing that the player sees on the ray: transparent parts of pictures let it through.</summary>
    public static SceneObject? RayFitterTransparency(Ray ray, int layerMask, float distance = 100f)
    {
        var hits = new List<PhysicsHit>();
        Physics.RaycastAll(ray, hits, distance, layerMask);
        foreach (var hit in hits)
            if (hit.Collider is MeshCollider && hit.Collider.Object.Get<Rigidbody>() == null && IsSeen(hit))
                return hit.Collider.Object;
        return null;
    }

    /// <summary>Whether the boxes around two things touch.</summary>
    public static bool ImpactSceneObject(SceneObject first, SceneObject second) =>
        first.Get<Collider>() is { } one && second.Get<Collider>() is { } other && one.WorldBounds.Overlaps(other.WorldBounds);

    /// <summary>Whether something of this layer is under the finger.</summary>
    public static bool IsTouch(string layer) =>
        Camera.Main is { } camera && Physics.Raycast(camera.RayThrough(Input.Current.Position), out _, mask: Layers.Mask(layer));

    /// <summary>The place at this height of the world that is seen under the finger; null when there is none.</summary>
    public static Vector3? GetWorldPositionByHeight(float height) =>
        Camera.Main is { } camera ? AtHeight(camera.RayThrough(Input.Current.Position), height) : null;

    /// <param name="share">Where to look, from 0, 0 in the lower left corner of the screen to 1, 1.</param>
    /// <inheritdoc cref="GetWorldPositionByHeight(float)"/>
    public static Vector3? GetWorldPositionByHeight(float height, Vector2 share) =>
        Camera.Main is { } camera ? AtHeight(camera.RayThroughViewport(share), height) : null;

    /// <summary>Whether a place lies within the outline, seen from the front. Of its edges the lower ones belong to it.</summary>
    public static bool IsInPolygonXY(Vector3 place, IReadOnlyList<Vector3> polygon) => IsInPolygon(place, polygon, static point => new(point.X, point.Y));

    /// <summary>The same, seen from above.</summary>
    public static bool IsInPolygonXZ(Vector3 place, IReadOnlyList<Vector3> polygon) => IsInPolygon(place, polygon, static point => new(point.X, point.Z));

    /// <summary>The source with the chosen parts of the target.</summary>
    public static Vector3 SwitchPosition(Vector3 source, Vector3 target, SwitchType type) => new(
        type.HasFlag(SwitchType.X) ? target.X : source.X,
        type.HasFlag(SwitchType.Y) ? target.Y : source.Y,
        type.HasFlag(SwitchType.Z) ? target.Z : source.Z);

    public static Vector3 SwitchX(Vector3 source, Vector3 target) => SwitchPosition(source, target, SwitchType.X);
    public static Vector3 SwitchY(Vector3 source, Vector3 target) => SwitchPosition(source, target, SwitchType.Y);
    public static Vector3 SwitchZ(Vector3 source, Vector3 target) => SwitchPosition(source, target, SwitchType.Z);
    public static Vector3 SwitchXY(Vector3 source, Vector3 target) => SwitchPosition(source, target, SwitchType.X | SwitchType.Y);
    public static Vector3 SwitchXZ(Vector3 source, Vector3 target) => SwitchPosition(source, target, SwitchType.X | SwitchType.Z);
    public static Vector3 SwitchYZ(Vector3 source, Vector3 target) => SwitchPosition(source, target, SwitchType.Y | SwitchType.Z);

    static bool IsSeen(PhysicsHit hit)
    {
        if (hit.Collider.Object.Get<SurfaceRenderer>() is not { Materials: [{ } material, ..] })
            return false;
        return material.Texture is not { IsReadable: true } picture
            || picture.GetPixel((int)(hit.Uv.X * picture.Width), picture.Height - 1 - (int)(hit.Uv.Y * picture.Height)).A > 0f;
    }

    static Vector3? AtHeight(Ray ray, float height) => ray.Meet(new(0f, height, 0f), Vector3.UnitY);

    // It is inside when a line to the right leaves the outline once more than it enters.
    static bool IsInPolygon(Vector3 place, IReadOnlyList<Vector3> polygon, Func<Vector3, Vector2> seen)
    {
        var point = seen(place);
        var isInside = false;
        for (var i = 0; i < polygon.Count; i++)
        {
            var (to, from) = (seen(polygon[i]), seen(polygon[i == 0 ? polygon.Count - 1 : i - 1]));
            if ((to.Y <= point.Y) != (from.Y <= point.Y) && point.X < to.X + (point.Y - to.Y) * (from.X - to.X) / (from.Y - to.Y))
                isInside = !isInside;
        }
        return isInside;
    }
}
