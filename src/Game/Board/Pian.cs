using Runtime;

namespace Game;

/// <summary>
/// A plate of the board, held by its screws. With one left it may swing on it, with none it falls.
/// Its holes lie below a child "holes".
/// </summary>
public sealed class Pian : Component
{
    /// <summary>Copied for each recorded hole that the template doesn't have.</summary>
    [Authored] internal SceneObject? _holePrefab;

    [Authored] internal SurfaceRenderer? _pianRenderer;
    [Authored] internal Rigidbody? _dropRigidbody;
    [Authored] internal RewardData? _dropReward;

    /// <summary>Shows that there is a reward, if the plate itself doesn't.</summary>
    [Authored] internal SceneObject? _present;
    [Authored] internal DropShow _dropShow = new();

    /// <summary>How soon it comes to rest when it swings.</summary>
    [Authored] internal float _swingDrag = 1.3f;

    /// <summary>Gone after its animation, instead of falling.</summary>
    [Authored] internal bool _hideAfterAni;

    /// <summary>Drawn over the plate for a moment when it stands in a screw's way.</summary>
    [Authored] internal Material? _blockedMaterial;
    [Authored] internal float _blockingEffectDuration = 0.5f;

    readonly List<Hole> _holes = [];
    GameplayContext _context = null!;
    JointBodyPool _joints = null!;
    PieceLook _look = null!;
    Transform _holeRoot = null!;
    Block? _bindBlock;
    HingeJoint? _hinge;
    Rigidbody? _joint;
    int _sumCount;
    bool _isDropSkipped;
    bool _isRewardGiven;
    bool _isFlashing;

    public AreaLayer Layer { get; private set; } = null!;
    public EPianState PianState { get; private set; }
    public Rigidbody? Rigidbody => _dropRigidbody;
    public SurfaceRenderer? PainRenderer => _pianRenderer;

    /// <summary>What the player gets when it falls; null when they have it already.</summary>
    public RewardData? DropReward => _isRewardGiven ? null : _dropReward;

    /// <summary>The holes that still have their screw.</summary>
    public int HoleCount => _holes.Count;

    internal void Init(AreaLayer layer, PianWrapper? record, GameplayContext context, JointBodyPool joints)
    {
        (Layer, _context, _joints) = (layer, context, joints);
        Object.SetActive(true);
        PlaceModel(record);
        _look = new(_pianRenderer);
        BuildHoles(record);
        PianState = EPianState.kLock;
        _isDropSkipped = false;
        _dropRigidbody?.IsKinematic = true;
        SetMaterial(layer.Area.GetLayerMaterial(0));
        if (_context.Block == 0 && _context.LevelConfig.PhysicsMat is { } surface && _pianRenderer?.Get<Collider>() is { } collider)
            collider.Material = surface;
    }

    internal void Unlock(List<Hole?> holes)
    {
        if (PianState != EPianState.kLock)
            return;
        foreach (var hole in _holes)
        {
            hole.Object.SetActive(true);
            holes.Add(hole);
        }
        PianState = EPianState.kNormal;
        SetMaterial(Layer.Area.GetLayerMaterial(Layer.LayerId));
    }

    /// <summary>
    /// Lets go of the holes that got no screw when the colours were dealt, or whose screw was taken before the level was
    /// left. A plate without any is gone: it has had its fall.
    /// </summary>
    internal void CheckUnlock()
    {
        if (PianState != EPianState.kNormal)
            return;
        for (var i = _holes.Count - 1; i >= 0; i--)
        {
            if (_holes[i].ScrewObj.Exists())
                continue;
            _holes[i].Clear();
            _holes.RemoveAt(i);
            foreach (var other in _holes)
                other.HoleIce?.SkipStage();
        }
        if (_holes.Count > 0)
            return;
        PianState = EPianState.kDrop;
        Object.SetActive(false);
    }

    /// <summary>Forgets holes that were hidden at the start of the level; a plate without any hides itself.</summary>
    internal void CheckHideHole()
    {
        _holes.RemoveAll(static hole => !hole.Object.IsActiveSelf);
        if (_holes.Count == 0)
            Object.SetActive(false);
        else
            CheckJointBody();
    }

    /// <summary>Takes away the last hole on which nothing else depends; null when there is none, or it's the only one.</summary>
    internal Hole? RemoveLastHole()
    {
        if (_holes.Count < 2 || _holes.FindLast(IsFree) is not { } hole)
            return null;
        _holes.Remove(hole);
        hole.Clear();
        hole.Object.SetActive(false);
        _sumCount--;
        return hole;
    }

    internal void FindUnlockScrews(Dictionary<EScrewType, int> counts)
    {
        if (PianState != EPianState.kNormal)
            return;
        foreach (var hole in _holes)
            if (hole.ScrewType != EScrewType.kNone && HasScrewToTake(hole))
                counts[hole.ScrewType] = counts.GetValueOrDefault(hole.ScrewType) + 1;
    }

    internal void FindScrewHoles(List<Hole> holes)
    {
        if (PianState != EPianState.kNormal)
            return;
        foreach (var hole in _holes)
            if (HasScrewToTake(hole))
                holes.Add(hole);
    }

    internal void FindAllHoles(List<Hole> holes) => holes.AddRange(_holes);

    internal void FindCrossHoles(Block block, List<Hole> holes)
    {
        if (PianState is not (EPianState.kLock or EPianState.kNormal))
            return;
        foreach (var hole in _holes)
            if (hole.IsCrossBlock(block, false))
                holes.Add(hole);
    }

    internal void SetAllHolesVisible(bool visible)
    {
        foreach (var hole in _holes)
            hole.Object.SetActive(visible);
    }

    /// <summary>Its screws show up with it: none waits in the air for its piece.</summary>
    internal void GrowHoles(float delay)
    {
        const float Seconds = 0.15f;
        foreach (var hole in _holes)
        {
            var (node, scale) = (hole.Transform, hole.Transform.LocalScale);
            node.LocalScale = Vector3.Zero;
            node.ScaleTo(scale, Seconds).Delay(delay);
        }
    }

    /// <summary>Screws are left, or still to come.</summary>
    public bool HasHoleNoTaked() => PianState is EPianState.kNone or EPianState.kLock || _holes.Count > 0;

    /// <summary>Whether the hammer has something to free here; screws that are coming out already don't need it.</summary>
    public bool CanBeStruck => PianState == EPianState.kNormal && _holes.Exists(HasScrewToTake);

    public bool HasHoleTakeCompleted() => PianState is EPianState.kNormal or EPianState.kDrop && _holes.Count < _sumCount;

    internal Transform? GetFirstScrewPoint() => _holes.Count > 0 ? _holes[0].ScrewPoint : null;

    /// <summary>The hammer: every screw leaves at once, and the plate vanishes with the last.</summary>
    public void CleanScrews()
    {
        if (PianState != EPianState.kNormal)
            return;
        var holes = new List<Hole>();
        FindScrewHoles(holes);
        holes.Reverse();
        foreach (var hole in holes)
            if (hole.PopChaseBooster() is { } booster)
                CrossCtxEvtManager.PubEvt(CrossConst.PICK_CHASE_BOOSTER, booster);
        _isDropSkipped = true;
        Desktop.Instance!.BoxQueue.OnCleanScrews(holes, isFromHammer: true, isRotTake: false, delay: 0f);
    }

    internal void TakeReward()
    {
        _isRewardGiven = true;
        // One that falls takes its present along.
        if (PianState != EPianState.kDrop)
            _present?.SetActive(false);
    }

    public void SetXRayState(Material material) => _look.SetGlass(material);
    public void SetNormalState() => _look.SetSolid();

    /// <summary>Flashes, to show that it stands in a screw's way.</summary>
    public async Task PlayBlockingExtractEffectAsync()
    {
        if (_isFlashing || _blockedMaterial == null)
            return;
        _isFlashing = true;
        _look.SetOutline(_blockedMaterial);
        await Frames.Seconds(_blockingEffectDuration, Life);
        _look.SetOutline(null);
        _isFlashing = false;
    }

    static bool HasScrewToTake(Hole hole) => hole.ScrewObj.Exists() && !hole.IsScrewTaking;

    void PlaceModel(PianWrapper? record)
    {
        var layer = Layers.Find(BoardLayers.Plate);
        Object.Layer = layer;
        if (_pianRenderer == null)
            return;
        _pianRenderer.Object.Layer = layer;
        if (record == null)
            return;
        _pianRenderer.Transform.PutAt(record.mp, record.mr, record.ms);
        if (record.Mat != null)
            _pianRenderer.Material = record.Mat;
    }

    void BuildHoles(PianWrapper? record)
    {
        _holes.Clear();
        _holeRoot = Transform.ChildNamed("holes") ?? Object.AddChild("holes").Transform;
        foreach (var child in _holeRoot.Children)
        {
            if (child.Get<Hole>() is { } hole)
                _holes.Add(hole);
            else
                child.Object.SetActive(false);
        }
        if (record != null)
            FitHoles(record.hws);
        foreach (var hole in _holes)
        {
            hole.Construct(_context);
            hole.SetCoverTemplate(Layer.Area.CoverTemplate);
            hole.SetIceTemplate(Layer.Area.IceTemplate);
            hole.Object.SetActive(true);
            if (_context.Block == 0)
                hole.Get<Renderer>()?.Enabled = false;
            hole.OnTakeCompleted += OnTakeCompleted;
        }
        _sumCount = _holes.Count;
    }

    void FitHoles(List<HoleWrapper> records)
    {
        _holeRoot.PutAt(Vector3.Zero, Vector3.Zero, Vector3.One);
        for (var i = 0; i < records.Count; i++)
        {
            if (i == _holes.Count)
                _holes.Add(_holePrefab!.Copy(_holeRoot).Get<Hole>()!);
            _holes[i].Transform.PutAt(records[i].p, records[i].r, records[i].s);
        }
        for (var i = _holes.Count - 1; i >= records.Count; i--)
        {
            _holes[i].Object.SetActive(false);
            _holes.RemoveAt(i);
        }
    }

    // A tied screw frees others when it goes, and ice needs enough bare screws beside it to crack.
    bool IsFree(Hole hole)
    {
        if (Layer.Area.IsTied(hole))
            return false;
        var frozen = _holes.Count(static other => other._isIceUsed);
        return hole._isIceUsed || frozen == 0 || _holes.Count - frozen > Layer.Area.IceStages;
    }

    void OnTakeCompleted(Hole hole)
    {
        if (PianState != EPianState.kNormal || !_holes.Remove(hole))
            return;
        foreach (var other in _holes)
            other.HoleIce?.Unblock();
        if (_holes.Count > 0)
        {
            CheckJointBody();
        }
        else
        {
            hole.Transform.SetParent(_holeRoot);
            if (_bindBlock == null)
                Drop(hole);
        }
        Layer.Area.OnPianScrewRemoved();
        CrossCtxEvtManager.PubEvt(CrossConst.SHOW_UNLOCK_SCREWS, 100);
    }

    // The last screw carries the plate, unless a block holds it in place.
    void CheckJointBody()
    {
        if (_holes.Count != 1)
            return;
        Bind(Layer.Area.FindBindBlock(_holes[0]));
        if (_bindBlock == null)
            SwingOn(_holes[0]);
    }

    void Bind(Block? block)
    {
        _bindBlock?.BlockDropped -= OnBlockDropped;
        _bindBlock = block;
        _bindBlock?.BlockDropped += OnBlockDropped;
    }

    void OnBlockDropped(Block block)
    {
        Bind(null);
        if (_holes.Count == 0)
            Drop(null);
        else if (_holes.Count == 1)
            SwingOn(_holes[0]);
    }

    void SwingOn(Hole last)
    {
        if (_context.Block != 1 || _dropRigidbody == null)
            return;
        // The hole stays where it is while the plate turns around it.
        last.Transform.SetParent(Transform.Parent);
        if (_joint == null)
        {
            _joint = _joints.PopJointBody();
            _joint.IsKinematic = true;
            _joint.Transform.SetParent(Transform.Parent);
        }
        var screw = last.ScrewPoint;
        _joint.Transform.Position = screw.Position;
        _joint.Transform.Rotation = screw.Rotation;
        _hinge ??= _dropRigidbody.Object.Add<HingeJoint>();
        _hinge.FindsConnectedAnchor = false;
        _hinge.Anchor = _hinge.Transform.InversePoint(screw.Position);
        _hinge.Axis = _hinge.Transform.InverseDirection(screw.Up);
        _hinge.ConnectedBody = _joint;
        // It may still be growing into its place.
        Object.FinishMotions();
        _dropRigidbody.AngularDrag = _swingDrag;
        _dropRigidbody.IsKinematic = false;
    }

    void Drop(Hole? lastHole)
    {
        PianState = EPianState.kDrop;
        if (_joint != null)
            _joints.PushJointBody(_joint);
        _joint = null;
        CrossCtxEvtManager.PubEvt(CrossConst.PIAN_DROP_REWARD, this);
        if (_dropShow.HasAnimation)
        {
            _isDropSkipped |= _hideAfterAni;
            lastHole = null;
        }
        _dropShow.Play(() => Fall(lastHole));
    }

    void Fall(Hole? lastHole)
    {
        if (IsDestroyed)
            return;
        Layer.CheckCamScale();
        Layer.Area.AddDropBody(Object, _dropRigidbody, lastHole, _isDropSkipped);
    }

    void SetMaterial(Material? material)
    {
        if (_context.Block == 1 && material != null)
            _look.SetOwn(material);
    }
}
