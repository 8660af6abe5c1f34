namespace Game;

/// <summary>
/// What may keep a screw of the board from being taken: a lid, ice, chains and a rope to another screw. An item of the
/// chase event comes off it first.
/// </summary>
public sealed partial class Hole
{
    const float RattleSeconds = 0.4f;

    /// <summary>Not the usual ten swings a second: who sees ten frames a second would find all at rest in each of them.</summary>
    const int RattleVibrato = 8;

    [Authored] internal float _crossDistance = 0.5f;
    [Authored] internal float _crossRadius = 0.1f;
    [Authored] internal bool _isCoverUsed;
    [Authored] internal bool _isCoverOpened;
    [Authored] internal bool _isIceUsed;

    readonly List<Chain> _lockChains = [];
    readonly List<Chain> _linkChains = [];
    SceneObject? _coverTemplate;
    SceneObject? _iceTemplate;
    Pair? _pair;
    string? _chaseTheme;

    public Cover? HoleCover { get; private set; }
    public Ice? HoleIce { get; private set; }

    public void SetCoverTemplate(SceneObject? template) => _coverTemplate = template;
    public void SetIceTemplate(SceneObject? template) => _iceTemplate = template;

    /// <summary>The screw can't be taken while one of these holds it.</summary>
    public void AddLockChain(Chain? chain) => AddOnce(_lockChains, chain);
    public void RemoveLockChain(Chain chain) => _lockChains.Remove(chain);
    public bool HasLockChain() => _lockChains.Count > 0;

    /// <summary>These end at the screw and follow it.</summary>
    public void AddLinkChain(Chain? chain) => AddOnce(_linkChains, chain);
    public void RemoveLinkChain(Chain chain) => _linkChains.Remove(chain);

    public void SetBindPair(Pair? pair) => _pair = pair;

    /// <summary>Whether the screw goes through this block, or, in reverse, whether the block stands over its head.</summary>
    public bool IsCrossBlock(Block block, bool reverse = false)
    {
        var way = ScrewPoint.Up * (_crossDistance * ScrewPoint.WorldScale.Y);
        var (box, scale) = (block.Collider, block.Collider.Transform.WorldScale);
        var inside = box.Transform.InversePoint(ScrewPoint.Position + (reverse ? way : -way)) - box.Center;
        var beyond = Vector3.Abs(inside * scale) - Vector3.Abs(box.Size * scale) / 2f;
        return Math.Max(beyond.X, Math.Max(beyond.Y, beyond.Z)) <= _crossRadius;
    }

    /// <summary>Turns the resting screw to and fro in its place, and with it what keeps it from being taken.</summary>
    internal void Rattle()
    {
        ScrewObj?.PunchRotation(new(0, 20, 0), RattleSeconds, RattleVibrato);
        Shake(HoleIce?.Transform, new(0, 20, 0));
        if (HoleCover is { IsClosed: true })
            Shake(HoleCover.Transform, new(30, 0, 0));
        foreach (var chain in _lockChains)
            Shake(chain.Locker, new(0, 0, 20));
    }

    /// <summary>Lets the screw carry an item of the chase event, now or when it comes.</summary>
    public void SetChaseTheme(string? theme)
    {
        _chaseTheme = theme;
        ShowChaseItem();
    }

    public bool HasChaseBooster() => !string.IsNullOrEmpty(_chaseTheme) && ScrewObj?.Get<ScrewObject>()?.ChaseBooster is { IsActive: true };

    /// <summary>Takes the item off the screw.</summary>
    public SceneObject? PopChaseBooster()
    {
        if (string.IsNullOrEmpty(_chaseTheme))
            return null;
        _chaseTheme = null;
        return ScrewObj?.Get<ScrewObject>()?.PopChase();
    }

    void AddObstacles()
    {
        HoleCover = _isCoverUsed ? AddBesideScrew<Cover>(_coverTemplate) : null;
        HoleCover?.Begin(_isCoverOpened);
        HoleIce = _isIceUsed ? AddBesideScrew<Ice>(_iceTemplate) : null;
        HoleIce?.Begin();
        for (var i = _linkChains.Count - 1; i >= 0; i--)
            _linkChains[i].OnScrewCreated(this);
        for (var i = _lockChains.Count - 1; i >= 0; i--)
            _lockChains[i].OnScrewCreated(this);
        _pair?.OnScrewCreated(this);
        ShowChaseItem();
    }

    // The ropes go along with the screw.
    void LetGo(Transform screw)
    {
        HoleCover.OrNull()?.End();
        _pair?.OnScrewTaked(this);
        for (var i = _linkChains.Count - 1; i >= 0; i--)
            _linkChains[i].OnScrewTaked(screw);
        for (var i = _lockChains.Count - 1; i >= 0; i--)
            _lockChains[i].OnLockedScrewTaked();
    }

    void RemoveObstacles()
    {
        HoleCover.OrNull()?.Object.Destroy();
        HoleIce.OrNull()?.Object.Destroy();
        (HoleCover, HoleIce, _pair, _chaseTheme) = (null, null, null, null);
        _lockChains.Clear();
        _linkChains.Clear();
    }

    T? AddBesideScrew<T>(SceneObject? template) where T : Component
    {
        if (template == null)
            return null;
        var copy = template.Copy(ScrewPoint.Parent);
        copy.SetLayers(Object.Layer);
        var place = copy.Transform;
        (place.LocalPosition, place.LocalRotation, place.LocalScale) = (ScrewPoint.LocalPosition, ScrewPoint.LocalRotation, ScrewPoint.LocalScale);
        if (copy.Get<T>() is { } found)
            return found;
        copy.Destroy();
        return null;
    }

    void ShowChaseItem()
    {
        if (string.IsNullOrEmpty(_chaseTheme) || Desktop.Instance?.ScrewLibrary.GetChaseBooster() is not { boosterPrefab: not null } item)
            return;
        ScrewObj?.Get<ScrewObject>()?.SetChase(item);
    }

    static void Shake(Transform? item, Vector3 angles)
    {
        item?.FinishMotions();
        item?.PunchRotation(angles, RattleSeconds, RattleVibrato);
    }

    static void AddOnce(List<Chain> chains, Chain? chain)
    {
        if (chain != null && !chains.Contains(chain))
            chains.Add(chain);
    }
}
