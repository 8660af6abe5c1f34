using Runtime;

namespace Game;

/// <summary>
/// How a screw turns out of a hole, flies and turns into another one. The goal belongs to the screw from the first
/// moment, so the next tap never has to wait.
/// </summary>
public sealed partial class Hole
{
    [Authored] internal float _moveDuration = 0.5f;

    /// <summary>The degrees by which a screw leans while it flies.</summary>
    [Authored] internal float _moveAngle = 50f;

    /// <summary>The degrees it turns on its way out or in, and how far it rises.</summary>
    [Authored] internal float _rotAngle = 360f;
    [Authored] internal float _rotDistance = 0.5f;
    [Authored] internal float _rotInDuration = 0.5f;
    [Authored] internal float _rotOutDuration = 0.5f;

    /// <summary>Flies up where a screw comes out.</summary>
    [Authored] internal SceneObject? _playParticleTakeOut;

    const float Swell = 0.25f;

    Quaternion? _rest;
    Motion? _move;
    EScrewType _awaited;

    // The place of the screw as the template has it.
    Quaternion Rest => _rest ??= ScrewPoint.LocalRotation;

    /// <summary>Turns the screw out and hands it over; null when the hole has none.</summary>
    /// <param name="isRotTake">It leans over on its way.</param>
    public void TakeOutScrew(Action<Transform?> callback, bool isRotTake = false, float delay = 0f)
    {
        if (ScrewObj.OrNull() is not { } screw)
        {
            Log.Error($"取出螺丝为空！{this}");
            callback(null);
            return;
        }
        _move?.Stop();
        // It may still shake from the last tap.
        screw.FinishMotions();
        SetPickEnabled(false);
        IsScrewTaking = true;
        LetGo(screw);
        var (upright, leaning) = (Rest, isRotTake ? Leaning() : Rest);
        _move = Motion.Value(0f, 1f, _rotOutDuration, t => Turn(screw, t, upright, leaning))
            .Bind(this).Delay(delay).Eased(Ease.OutQuad).First(PlayTakeOut).Then(() => OnTakenOut(screw, callback));
    }

    /// <param name="takeFrom">The hole it was taken from; its ropes follow the flight.</param>
    public void PutInScrew(EScrewType type, Transform? screw, Action? callback = null, Hole? takeFrom = null, float delay = 0f, Action? onStart = null)
    {
        if (screw.IsMissing())
        {
            Log.Error($"放入螺丝为空！{this}");
            IsScrewPuting = false;
            callback?.Invoke();
            return;
        }
        _move?.Stop();
        SetPickEnabled(false);
        if (ScrewObj.OrNull() is { } old)
            ScrewPool.Return(old);
        (ScrewType, ScrewObj, IsTuScrew, IsScrewPuting) = (type, screw, false, true);
        var (upright, leaning) = (Rest, Leaning());
        ScrewPoint.LocalRotation = leaning;
        screw.SetParent(ScrewPoint);
        ScrewFlight.EnterView(screw, Object.Layer, GoalOfFlight);
        takeFrom?.SyncRopes(screw, 0f);
        _move = ScrewFlight.Begin(screw, () => GoalOfFlight, _moveDuration, takeFrom, Swell, onStart).Bind(this).Delay(delay).Then(Land);

        void Land()
        {
            GameSoundMgr.PlayVaried(PutScrewAudio);
            takeFrom?.EndFlight(screw);
            _move = Motion.Value(1f, 0f, _rotInDuration, t => Turn(screw, t, upright, leaning))
                .Bind(this).Eased(Ease.OutSine).Then(() => OnPutIn(callback));
        }
    }

    /// <summary>Takes a screw that the player has tapped on the board. This hole is taken from now on.</summary>
    public void PutScrewFromHole(Hole? source, Action? takeCallback = null, Action? putCallback = null)
    {
        if (source is { HasSettledScrew: true, ScrewType: var type } && source != this)
            RecordPlayDataMgr.Instance.Count(() => CrossCtxEvtManager.PubEvt(CrossConst.SCREW_UNSCREWED, new Dictionary<EScrewType, int> { [type] = 1 }));
        MoveScrewFrom(source, takeCallback, putCallback);
    }

    /// <summary>The same for a screw that moves by itself, which doesn't count as unscrewed.</summary>
    internal void MoveScrewFrom(Hole? source, Action? takeCallback = null, Action? putCallback = null, bool isRotTake = false, float delay = 0f)
    {
        // One that is on its way already has a goal that waits for it.
        if (source == null || source == this || source.IsScrewTaking)
        {
            takeCallback?.Invoke();
            putCallback?.Invoke();
            return;
        }
        var type = source.ScrewType;
        (IsScrewPuting, _awaited) = (true, type);
        source.TakeOutScrew(screw =>
        {
            takeCallback?.Invoke();
            PutInScrew(type, screw, putCallback, source);
            RecordPlayDataMgr.Instance.IsRecordData = true;
        }, isRotTake, delay);
    }

    /// <summary>The ropes of this hole follow its screw, from 0 to 1 on its way.</summary>
    internal void SyncRopes(Transform screw, float t)
    {
        _pair?.OnPairSync(this, screw, t);
        for (var i = _linkChains.Count - 1; i >= 0; i--)
            _linkChains[i].OnChainSync(screw, t);
    }

    /// <summary>The screw of this hole has landed, in another hole or in the basket.</summary>
    internal void EndFlight(Transform screw)
    {
        SyncRopes(screw, 1f);
        _pair?.OnPairPulled(this);
    }

    Vector3 GoalOfFlight => ScrewPoint.Position + ScrewPoint.Up * (_rotDistance * ScrewPoint.WorldScale.Y);

    /// <summary>The screw point leaning towards the player, whichever way the hole is turned.</summary>
    Quaternion Leaning()
    {
        var axis = Camera.Showing(Object.Layer)?.Transform.Right ?? Vector3.UnitX;
        var outer = ScrewPoint.Parent?.Rotation ?? Quaternion.Identity;
        return Quaternion.Normalize(Quaternion.Inverse(outer) * Angles.Around(axis, _moveAngle) * outer * Rest);
    }

    /// <param name="t">0 when it is seated, 1 when it has come out.</param>
    void Turn(Transform screw, float t, Quaternion upright, Quaternion leaning)
    {
        screw.LocalPosition = new(0f, _rotDistance * t, 0f);
        screw.LocalRotation = Angles.Around(Vector3.UnitY, -_rotAngle * t);
        ScrewPoint.LocalRotation = Quaternion.Slerp(upright, leaning, t);
    }

    void PlayTakeOut()
    {
        if (_playParticleTakeOut == null)
            return;
        var effect = PoolManager.Instance.SpawnObject(_playParticleTakeOut, ScrewPoint.Position, ScrewPoint.Rotation);
        effect.SetLayers(Object.Layer);
        PoolManager.Instance.ReleaseObject(effect, delay: 1f);
    }

    void OnTakenOut(Transform screw, Action<Transform?> callback)
    {
        (ScrewType, ScrewObj, IsTuScrew, IsScrewTaking) = (EScrewType.kNone, null, false, false);
        OnTakeCompleted?.Invoke(this);
        callback(screw);
    }

    void OnPutIn(Action? callback)
    {
        IsScrewPuting = false;
        OnPutCompleted?.Invoke(this);
        callback?.Invoke();
    }
}
