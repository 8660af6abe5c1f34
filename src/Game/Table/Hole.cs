using Runtime;

namespace Game;

/// <summary>
/// One hole that can hold one screw: of a plate, of the waiting row or of a box. It is empty, holds a screw, turns one
/// out or awaits one. What only some holes have stands in the other parts of the class.
/// </summary>
public sealed partial class Hole : Component
{
    [Authored] internal Transform? _screwPoint;
    [Authored] internal Collider? _pickCollider;

    GameplayContext? _context;

    public EScrewType ScrewType { get; private set; }
    public Transform? ScrewObj { get; private set; }
    public Transform ScrewPoint => _screwPoint!;
    public bool IsScrewTaking { get; private set; }

    /// <summary>A screw is on its way here.</summary>
    public bool IsScrewPuting { get; private set; }

    public string PutScrewAudio { get; set; } = GameAudioType.PutInQueue;

    /// <summary>Its number on the board, or in the waiting row; a saved level finds it by that.</summary>
    public int HoleIndex { get; set; }

    /// <summary>The screw was only put here to try a booster; it belongs to no box.</summary>
    public bool IsTuScrew { get; set; }

    public Action<Hole>? OnTakeCompleted { get; set; }
    public Action<Hole>? OnPutCompleted { get; set; }

    /// <summary>The player has opened its lock.</summary>
    public Action<Hole>? OnEarned { get; set; }

    public bool IsHoleEmpty => ScrewObj == null;
    public bool IsInteractable => Object.IsActive && !IsHoleLocked && !IsScrewPuting && !IsScrewTaking;
    public bool CanAcceptScrew => IsInteractable && IsHoleEmpty;
    public bool CanBeCleared => IsInteractable && !IsHoleEmpty;

    /// <summary>What lies here once every screw that is on its way has arrived. A level is saved like that.</summary>
    internal EScrewType ComingScrewType => IsScrewTaking ? EScrewType.kNone : IsScrewPuting && IsHoleEmpty ? _awaited : ScrewType;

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

    /// <summary>Puts a new screw here, with all that keeps it from being taken.</summary>
    public void CreateScrew(EScrewType type)
    {
        if (!IsHoleEmpty)
            return;
        IsTuScrew = false;
        SetHoleScrew(type, ScrewPool.Take(_context!.LevelConfig, type));
        SetPickEnabled(true);
        AddObstacles();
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
        IsTuScrew = IsScrewTaking = IsScrewPuting = IsCurLevelUnlocked = false;
        (OnTakeCompleted, OnPutCompleted, OnEarned, Lock) = (null, null, null, null);
        RemoveObstacles();
        Unlock();
    }

    protected override void OnCreated()
    {
        SetPickEnabled(!IsHoleEmpty);
        _btnRV?.Object.SetActive(IsHoleLocked && LockType == EUnlockType.kRV);
        _imgLock?.SetActive(IsHoleLocked && LockType == EUnlockType.kLevel);
    }

    protected override void OnDisabled() => _move?.Stop();
}
