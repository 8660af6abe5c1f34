namespace Game;

/// <summary>
/// A heavy piece that lies across screws. It falls once every screw that passes through it has been taken;
/// until then it also holds the plates whose last screw it covers.
/// </summary>
public sealed class Block : Component
{
    [Authored] internal BoxCollider? _collider;
    [Authored] internal Rigidbody? _rigidbody;

    /// <summary>The one on its own object, when unset.</summary>
    [Authored] internal SurfaceRenderer? _blockRenderer;

    [Authored] internal DropShow _dropShow = new();

    /// <summary>Its holes are named here instead of being found by their place.</summary>
    [Authored] internal bool _isManualHoles;
    [Authored] internal List<Hole> _holes = [];

    LevelArea _area = null!;
    PieceLook _look = null!;

    public event Action<Block>? BlockDropped;

    public BoxCollider Collider => _collider!;
    public Rigidbody Rigidbody => _rigidbody!;
    public SurfaceRenderer? BlockRenderer => _blockRenderer;

    internal void Init(LevelArea area)
    {
        _area = area;
        _blockRenderer ??= Get<SurfaceRenderer>();
        _look = new(_blockRenderer);
        Rigidbody.IsKinematic = true;
        if (!_isManualHoles)
        {
            _holes.Clear();
            area.FindCrossHoles(this, _holes);
        }
        foreach (var hole in _holes)
            hole.OnTakeCompleted += OnTakeCompleted;
    }

    /// <summary>Forgets holes that got no screw or were hidden at the start; a block on none hides itself.</summary>
    internal void CheckHideHole()
    {
        _holes.RemoveAll(static hole => !hole.Object.IsActiveSelf || hole.ScrewObj.IsMissing());
        if (_holes.Count == 0)
            Object.SetActive(false);
    }

    public void SetXRayState(Material material) => _look.SetGlass(material);
    public void SetNormalState() => _look.SetSolid();

    void OnTakeCompleted(Hole hole)
    {
        if (_holes.Remove(hole) && _holes.Count == 0)
            _dropShow.Play(Fall);
    }

    void Fall()
    {
        if (IsDestroyed)
            return;
        // A little smaller, so that it comes free of the plates around it.
        Transform.LocalScale *= 0.9f;
        Collider.Size *= 1.05f;
        _area.AddDropBody(Object, Rigidbody);
        BlockDropped?.Invoke(this);
    }
}
