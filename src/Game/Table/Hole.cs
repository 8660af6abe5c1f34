using Runtime;

namespace Game;

/// <summary>
/// One hole that can hold one screw: of a plate, of the waiting row or of a box. It is empty, holds a screw, turns one
/// out or awaits one; apart from that it may be locked.
/// </summary>
public sealed partial class Hole : Component
{
    [Authored] internal Transform? _screwPoint;
    [Authored] internal Collider? _pickCollider;
    [Authored] internal float _crossDistance = 0.5f;
    [Authored] internal float _crossRadius = 0.1f;
    [Authored] internal bool _isCoverUsed;
    [Authored] internal bool _isCoverOpened;
    [Authored] internal bool _isIceUsed;
    [Authored] internal AniWrapper? _aniWrapper;
    [Authored] internal EUnlockType _unlockType;

    /// <summary>The main level from which a hole with a level lock is open.</summary>
    [Authored] internal int _unlockValue;
    [Authored] internal IAPRVButton? _btnRV;
    [Authored] internal SceneObject? _imgLock;
    [Authored] internal LimitedBoosterTimer? _limitedBoosterTimer;

    readonly List<Chain> _lockChains = [];
    readonly List<Chain> _linkChains = [];
    GameplayContext? _context;
    SceneObject? _coverTemplate;
    SceneObject? _iceTemplate;
    Pair? _pair;
    string? _chaseTheme;
    bool _isTipShown;

    /// <summary>How a waiting hole comes into play. Stored by number.</summary>
    public enum EUnlockType
    {
        kNone,

        /// <summary>By watching a video.</summary>
        kRV,

        /// <summary>By reaching a main level.</summary>
        kLevel,

        /// <summary>By the timed booster.</summary>
        kLimited,

        /// <summary>By a video after a loss.</summary>
        kRVRevive,
    }

    public EScrewType ScrewType { get; private set; }
    public Transform? ScrewObj { get; private set; }
    public Transform ScrewPoint => _screwPoint!;
    public bool IsScrewTaking { get; private set; }

    /// <summary>A screw is on its way here.</summary>
    public bool IsScrewPuting { get; private set; }

    public Cover? HoleCover { get; private set; }
    public Ice? HoleIce { get; private set; }
    public bool IsHoleLocked { get; private set; }

    /// <summary>Its level lock has opened with the level that is played.</summary>
    public bool IsCurLevelUnlocked { get; private set; }

    public string PutScrewAudio { get; set; } = GameAudioType.PutInQueue;

    /// <summary>Its number on the board, or in the waiting row; a saved level finds it by that.</summary>
    public int HoleIndex { get; set; }

    /// <summary>The screw was only put here to try a booster; it belongs to no box.</summary>
    public bool IsTuScrew { get; set; }

    public Action<Hole>? OnTakeCompleted { get; set; }
    public Action<Hole>? OnPutCompleted { get; set; }

    public bool IsLimitedHole => _unlockType == EUnlockType.kLimited;
    public bool IsRVReviveHole => _unlockType == EUnlockType.kRVRevive;
    public bool IsHoleEmpty => ScrewObj == null;
    public bool IsInteractable => Object.IsActive && !IsHoleLocked && !IsScrewPuting && !IsScrewTaking;
    public bool CanAcceptScrew => IsInteractable && IsHoleEmpty;
    public bool CanBeCleared => IsInteractable && !IsHoleEmpty;

    /// <summary>Holds a screw that doesn't move.</summary>
    internal bool HasSettledScrew => !IsHoleEmpty && !IsScrewTaking && !IsScrewPuting;

    public void Construct(GameplayContext context)
    {
        _context = context;
        _limitedBoosterTimer?.Construct(context);
    }

    public void SetPickEnabled(bool enabled)
    {
        if (_pickCollider != null)
            _pickCollider.Enabled = enabled;
    }

    public void ShowBtnRV(bool show)
    {
        _btnRV?.Object.SetActive(show);
        if (!show || _btnRV == null)
            return;
        IsHoleLocked = true;
        _btnRV.RemoveAllListeners();
        _btnRV.AddListener(OnClickRV);
    }

    public void ShowImgLock(bool show)
    {
        _imgLock?.SetActive(show);
        IsHoleLocked |= show;
    }

    /// <summary>The video has been watched.</summary>
    public void OnClickRV()
    {
        if (!IsHoleLocked)
            return;
        GameShakeMgr.Shake(GameShakeMgr.Light);
        Unlock();
    }

    internal void Unlock()
    {
        IsHoleLocked = false;
        ShowBtnRV(false);
        ShowImgLock(false);
    }

    /// <summary>Locks a waiting hole at the start of a level, if it has to be earned.</summary>
    public void InitLock()
    {
        SetTipActive(false, force: true);
        var level = GameData.Instance.CurId;
        if (_unlockType == EUnlockType.kRV)
            ShowBtnRV(true);
        else if (_unlockType == EUnlockType.kLevel && level < _unlockValue)
            ShowImgLock(true);
        else if (_unlockType == EUnlockType.kLevel)
            IsCurLevelUnlocked = level == _unlockValue;
    }

    /// <summary>The red warning of the last free hole.</summary>
    public void SetTipActive(bool active, bool force = false)
    {
        if (active == _isTipShown && !force)
            return;
        _isTipShown = active;
        if (_aniWrapper == null)
            return;
        _aniWrapper.Play(active ? "hole_red" : "hole_normal");
        _aniWrapper.Get<Animator>()?.Advance(0f);
    }

    public void SetCoverTemplate(SceneObject? template) => _coverTemplate = template;
    public void SetIceTemplate(SceneObject? template) => _iceTemplate = template;

    /// <summary>Puts a new screw here, with the cover or the ice that this hole has.</summary>
    public void CreateScrew(EScrewType type)
    {
        if (!IsHoleEmpty)
            return;
        IsTuScrew = false;
        SetHoleScrew(type, ScrewPool.Take(_context!.LevelConfig, type));
        SetPickEnabled(true);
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

    /// <summary>Seats a screw at once.</summary>
    public void SetHoleScrew(EScrewType type, Transform screw)
    {
        (ScrewType, ScrewObj) = (type, screw);
        screw.CustomSetParent(ScrewPoint);
        screw.Object.SetLayers(Object.Layer);
        screw.Object.SetActive(true);
    }

    public void SetScrewTypeNone() => ScrewType = EScrewType.kNone;

    /// <summary>Empties the hole. What kind of hole it is stays.</summary>
    public void Clear()
    {
        _move?.Stop();
        ScrewPoint.LocalRotation = Rest;
        if (ScrewObj.OrNull() is { } screw)
            ScrewPool.Return(screw);
        (ScrewType, ScrewObj) = (EScrewType.kNone, null);
        IsTuScrew = IsScrewTaking = IsScrewPuting = IsHoleLocked = IsCurLevelUnlocked = false;
        (OnTakeCompleted, OnPutCompleted) = (null, null);
        HoleCover.OrNull()?.Object.Destroy();
        HoleIce.OrNull()?.Object.Destroy();
        (HoleCover, HoleIce, _pair, _chaseTheme) = (null, null, null, null);
        ShowBtnRV(false);
        ShowImgLock(false);
        _lockChains.Clear();
        _linkChains.Clear();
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

    protected override void OnCreated()
    {
        SetPickEnabled(!IsHoleEmpty);
        _btnRV?.Object.SetActive(IsHoleLocked && _unlockType == EUnlockType.kRV);
        _imgLock?.SetActive(IsHoleLocked && _unlockType == EUnlockType.kLevel);
    }

    protected override void OnDisabled() => _move?.Stop();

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

    static void AddOnce(List<Chain> chains, Chain? chain)
    {
        if (chain != null && !chains.Contains(chain))
            chains.Add(chain);
    }
}
