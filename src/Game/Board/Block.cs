namespace Game;

/// <summary>An obstacle that holds the plates whose screws pass through it.</summary>
public sealed class Block : Component
{
    [Authored] internal BoxCollider? _collider;
    [Authored] internal Rigidbody? _rigidbody;
    [Authored] internal SurfaceRenderer? _blockRenderer;

    public BoxCollider Collider => _collider!;
    public Rigidbody Rigidbody => _rigidbody!;
    public SurfaceRenderer? BlockRenderer => _blockRenderer;

    public void SetXRayState(Material material) { }
    public void SetNormalState() { }
}
