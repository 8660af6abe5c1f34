namespace Game;

/// <summary>A plate of the board, held by its screws.</summary>
public sealed class Pian : Component
{
    [Authored] internal SceneObject? _holePrefab;
    [Authored] internal SurfaceRenderer? _pianRenderer;
    [Authored] internal Rigidbody? _dropRigidbody;

    public AreaLayer Layer { get; set; } = null!;
    public EPianState PianState { get; set; }
    public Rigidbody? Rigidbody => _dropRigidbody;
    public SurfaceRenderer? PainRenderer => _pianRenderer;
    public int HoleCount => 0;

    public bool HasHoleNoTaked() => false;
    public void CleanScrews() { }
    public Task PlayBlockingExtractEffectAsync() => Task.CompletedTask;
    public void SetXRayState(Material material) { }
    public void SetNormalState() { }
}
