namespace Game;

/// <summary>One hole that can hold one screw: of a plate, of the waiting row or of a box.</summary>
public sealed class Hole : Component
{
    [Authored] internal Transform? _screwPoint;
    [Authored] internal Collider? _pickCollider;
    [Authored] internal float _crossDistance = 0.5f;
    [Authored] internal float _crossRadius = 0.1f;
    [Authored] internal bool _isCoverUsed;
    [Authored] internal bool _isCoverOpened;
    [Authored] internal bool _isIceUsed;

    /// <summary>How a waiting hole comes into play. Stored by number.</summary>
    public enum EUnlockType { kNone, kRV, kLevel, kLimited, kRVRevive }

    public EScrewType ScrewType { get; private set; }
    public Transform? ScrewObj { get; private set; }
    public Transform ScrewPoint => _screwPoint!;
    public bool IsScrewTaking { get; private set; }

    /// <summary>A screw is on its way here.</summary>
    public bool IsScrewPuting { get; private set; }

    public Cover? HoleCover { get; private set; }
    public Ice? HoleIce { get; private set; }
    public bool IsHoleLocked { get; private set; }
    public bool IsCurLevelUnlocked { get; private set; }
    public string PutScrewAudio { get; set; } = "clike2";
    public int HoleIndex { get; set; }

    /// <summary>The screw was only put here to try a booster; it belongs to no box.</summary>
    public bool IsTuScrew { get; set; }

    public Action<Hole>? OnTakeCompleted { get; set; }
    public Action<Hole>? OnPutCompleted { get; set; }

    public bool IsLimitedHole => false;
    public bool IsRVReviveHole => false;
    public bool IsHoleEmpty => ScrewObj == null;
    public bool IsInteractable => Object.IsActive && !IsHoleLocked && !IsScrewPuting && !IsScrewTaking;
    public bool CanAcceptScrew => IsInteractable && IsHoleEmpty;
    public bool CanBeCleared => IsInteractable && !IsHoleEmpty;

    /// <summary>Length and radius of the probe that tells whether something stands in the screw's way.</summary>
    public float HitDistance { get; private set; } = 0.4f;
    public float HitRadius { get; private set; } = 0.1f;

    public void Construct(GameplayContext context) { }
    public void SetPickEnabled(bool enabled) { }
    public void InitLock() { }
    public void SetTipActive(bool active, bool force = false) { }

    public void SetCoverTemplate(SceneObject? template) { }
    public void SetIceTemplate(SceneObject? template) { }

    public void CreateScrew(EScrewType type) { }
    public void SetHoleScrew(EScrewType type, Transform screw) { }
    public void SetScrewTypeNone() { }
    public void Clear() { }

    public void SetChaseTheme(string? theme) { }
    public bool HasChaseBooster() => false;
    public SceneObject? PopChaseBooster() => null;

    public void AddLockChain(Chain? chain) { }
    public void RemoveLockChain(Chain chain) { }
    public void AddLinkChain(Chain? chain) { }
    public void RemoveLinkChain(Chain chain) { }
    public bool HasLockChain() => false;
    public void SetBindPair(Pair? pair) { }

    /// <summary>Whether the block stands in the screw's way, behind it or, in reverse, above its head.</summary>
    public bool IsCrossBlock(Block block, bool reverse = false) => false;

    /// <summary>Turns the screw out and hands it over; null when the hole has none.</summary>
    public void TakeOutScrew(Action<Transform?> callback, bool isRotTake = false, float delay = 0f) { }

    /// <param name="isWorldToUI">The screw comes from the board, which another camera sees.</param>
    /// <param name="takeFrom">The hole it was taken from; its ropes follow the flight.</param>
    public void PutInScrew(EScrewType type, Transform? screw, Action? callback = null, bool isWorldToUI = false, Hole? takeFrom = null, float delay = 0f, Action? onStart = null) { }

    /// <summary>Moves another hole's screw here. This hole is taken from now on.</summary>
    public void PutScrewFromHole(Hole? source, Action? takeCallback = null, Action? putCallback = null, bool isRotTake = false, bool isWorldToUI = false, float delay = 0f) { }
}
