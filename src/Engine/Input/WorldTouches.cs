namespace Engine;

/// <summary>Lets touches reach the things with a collider that the camera beside it shows. The interface lies above them all.</summary>
public sealed class WorldTouches : Component
{
    internal Camera Camera => Get<Camera>() ?? throw new InvalidOperationException($"{this} needs a camera beside it.");

    internal SceneObject? Find(Vector2 position)
    {
        var camera = Camera;
        return camera.IsOnScreen && camera.PixelArea.Contains(position) && Physics.Raycast(camera.RayThrough(position), out var hit, camera.Far, camera.Mask)
            ? hit.Collider.Object
            : null;
    }

    protected override void OnEnabled() => TouchDispatcher.Current.Add(this);
    protected override void OnDisabled() => TouchDispatcher.Current.Remove(this);
}
