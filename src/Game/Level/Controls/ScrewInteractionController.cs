/*
 * Decides what a tapped hole or plate leads to. The raycaster's events arrive here: a plate goes
 * on to the boosters, a hole to TakeScrewFromHole, which the level area also gets as a callback.
 * That method turns a screw away for locks first, then blocking plates, then a chase booster, then
 * a missing destination. Once a screw is handed over, OnTaken unlocks what depended on it. Init
 * must run before the first tap, as the handlers use the board's area.
 */
using Runtime;

namespace Game;

/// <summary>Turns a tap on the board into a move: a screw leaves for a box or a waiting hole, or wiggles when it can't.</summary>
public sealed class ScrewInteractionController
{
    const float WiggleHeight = 0.05f;

    readonly GameplayContext _context;
    readonly PowerupInteractionController _powerups;
    readonly ChaseManager? _chase;
    readonly GameplayAnalyticsBlackboard _blackboard;
    readonly List<PhysicsHit> _inTheWay = [];
    DragRotator? _dragRotator;
    PinchScaler? _pinchScaler;
    LevelArea? _levelArea;
    float _hitRadius = 0.1f;
    float _hitDistance = 0.5f;
    int _areaId;

    public ScrewInteractionController(GameplayContext context, LevelRaycaster raycaster, PowerupInteractionController powerups, GameplayAnalyticsBlackboard blackboard, ChaseManager? chase = null)
    {
        (_context, _powerups, _chase, _blackboard) = (context, powerups, chase, blackboard);
        // Subscribed here and not in Init, which runs again for a new board and would double the
        // handlers.
        raycaster.HoleRaycasted += OnTakeScrewFromHole;
        raycaster.PianRaycasted += OnPianRaycasted;
    }

    bool IsFirstLevel => _context.Mode == ELevelMode.kNormal && _areaId == 1;

    /// <summary>Takes over a new board.</summary>
    public void Init()
    {
        var config = _context.LevelConfig;
        (_hitRadius, _hitDistance) = (config.HitRadius, config.HitDistance);
        (_dragRotator, _pinchScaler) = (config.DragRotator, config.PinchScaler);
        (_levelArea, _areaId) = (_context.LevelArea, _context.AreaId);
    }

    /// <summary>Sends a hole's screw to a box or a waiting hole; false when it can't leave or has nowhere to go.</summary>
    public bool TakeScrewFromHole(Hole? hole)
    {
        // Also turns away null, which the raycaster sends when the tap hit no hole, and a second
        // tap on a screw already leaving.
        if (hole is not { IsHoleEmpty: false, IsScrewTaking: false })
            return false;
        if (hole is { HoleCover: { IsOpened: false } } or { HoleIce: { IsOpened: false } } || hole.HasLockChain())
        {
            Wiggle(hole);
            hole.Rattle();
            return false;
        }
        // Looked for only while Block is 0. Coming before the booster, this check keeps a covered
        // screw from giving its booster away.
        if (_context.Block == 0 && FindBlocker(hole) is { } blocker)
        {
            ShowBlocked(hole, blocker);
            return false;
        }
        // The booster uses up the tap: the screw stays, and false keeps OnTakeScrewFromHole from
        // switching covers.
        if (hole.PopChaseBooster() is { } booster)
        {
            CrossCtxEvtManager.PubEvt(CrossConst.PICK_CHASE_BOOSTER, booster);
            return false;
        }
        if (Desktop.Instance?.FindPutHole(hole.ScrewType, includeHoleQueue: true) is not { } destination)
            return false;
        // The first level keeps its turning lock here; OnTaken lifts it.
        if (!IsFirstLevel)
            FreeHands();
        CrossCtxEvtManager.PubEvt(CrossConst.TU_CLICK_SCREW, false);
        GameSoundMgr.PlayVaried(GameAudioType.ClickScrew);
        GameShakeMgr.Shake(GameShakeMgr.Medium);
        // True means only that the screw was handed over. What follows its arrival belongs in
        // OnTaken.
        destination.PutScrewFromHole(hole, OnTaken, RestartIdleWait);
        return true;
    }

    /// <summary>Hangs the items of the chase event on screws, first on those that something covers.</summary>
    public void CreateChaseScrews(int chaseCount)
    {
        if (chaseCount < 1 || _chase == null || _chase.IsActiveTimeOut() || _chase.GetActiveEventConfig() is not { theme: { Length: > 0 } theme })
            return;
        var holes = _levelArea!.FindAllHoles();
        GameUtil.Shuffle(holes);
        // The sort is stable, so the shuffled order survives among covered and among open screws.
        // For three items and two covered screws, both get one and a random open screw gets the
        // third.
        foreach (var hole in holes.OrderByDescending(hole => FindBlocker(hole) != null))
        {
            // Counts on from the context's value, which grows only with items really hung: with
            // fewer holes than chaseCount, the target stays at what the board holds.
            if (_context.CurChaseCollectTarget >= chaseCount)
                return;
            hole.SetChaseTheme(theme);
            _context.CurChaseCollectTarget++;
        }
    }

    void OnTakeScrewFromHole(Hole? hole)
    {
        // Counts failed taps and taps beside a hole too, but not screws taken through the area's
        // callback.
        _blackboard.Moves++;
        if (TakeScrewFromHole(hole))
            _levelArea!.SwitchCovers();
    }

    void OnPianRaycasted(Pian plate)
    {
        // The raycaster reports plates only while the hammer is armed, so kAddHole strikes here
        // instead of arming, and this is where the hammer is paid for.
        _blackboard.Moves++;
        _powerups.UseProp(EPropType.kAddHole, useCount: 1, propReport: true, plate);
    }

    /// <summary>What stands before the screw's head. Its own plate, on which the search begins, doesn't count.</summary>
    Collider? FindBlocker(Hole hole)
    {
        var own = hole.Object.GetInParents<Pian>(includeInactive: true);
        Physics.SphereCastAll(new(hole.Transform.Position, hole.Transform.Up), _hitRadius, _inTheWay, _hitDistance, Layers.Mask(BoardLayers.Plate));
        // A collider without a plate blocks as well. The null test matters when the hole has no
        // plate either, since null would then equal own.
        foreach (var hit in _inTheWay)
            if (hit.Collider.Object.GetInParents<Pian>() is var plate && (plate == null || plate != own))
                return hit.Collider;
        return null;
    }

    void ShowBlocked(Hole hole, Collider blocker)
    {
        Wiggle(hole);
        blocker.Object.GetInParents<Pian>()?.PlayBlockingExtractEffectAsync().Forget();
        _blackboard.BlockedMoves++;
    }

    static void Wiggle(Hole hole)
    {
        GameSoundMgr.PlayAudio(GameAudioType.ScrewBlock);
        var screw = hole.ScrewObj!;
        // Ends a wiggle still running, so quick taps don't pile up.
        screw.FinishMotions();
        // Four passes of 0.1 s go up, down, up and down; an even count brings the screw back to
        // its seat.
        _ = screw.MoveLocalTo(new(0f, WiggleHeight, 0f), 0.1f, Axes.Y).Eased(Ease.Linear).Loop(4, LoopKind.Yoyo);
    }

    void OnTaken()
    {
        RestartIdleWait();
        _levelArea!.Unlock();
        // Only the first level goes on, with turning still locked, screws left and the front layer
        // done. Unlocking it then makes later calls stop here.
        if (!IsFirstLevel || _levelArea.IsAllTakeCompleted || _dragRotator is not { IsRotatable: false } || !_levelArea.IsAllFrontLayerCompleted(1, out _))
            return;
        _dragRotator.IsRotatable = true;
        CrossCtxEvtManager.PubEvt(CrossConst.TU_ROTATE_AREA, true);
    }

    void FreeHands()
    {
        _dragRotator?.IsRotatable = true;
        _pinchScaler?.IsScaleable = true;
    }

    /// <summary>
    /// A negative delay makes the rotator use its own usual wait.
    /// </summary>
    void RestartIdleWait() => _dragRotator?.ResetAutoDelay(-1f);
}
