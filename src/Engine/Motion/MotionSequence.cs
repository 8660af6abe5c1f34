namespace Engine;

/// <summary>
/// Motions that play as one: each starts where the others before it end, beside the last one, or at a given time.
/// The sequence's clock, delay and loops hold for all of them.
/// </summary>
public sealed class MotionSequence : Motion
{
    readonly List<(double Start, Motion Motion)> _parts = [];
    double _lastStart;
    double _playhead;
    int _pass;

    internal MotionSequence() : base(null, 0f) => Eased(Ease.Linear);

    /// <summary>Plays after everything so far.</summary>
    public MotionSequence Append(Motion motion) => Insert(Seconds, motion);

    /// <summary>Plays beside the part added last.</summary>
    public MotionSequence Join(Motion motion) => Insert(_lastStart, motion);

    public MotionSequence Insert(double start, Motion motion)
    {
        motion.Enter(this);
        _parts.Add((start, motion));
        _lastStart = start;
        Seconds = Math.Max(Seconds, start + motion.FullSeconds);
        return this;
    }

    public MotionSequence Wait(float seconds) => Append(new IdleMotion(seconds));

    /// <summary>Calls after everything so far; in a repeated sequence once each time.</summary>
    public MotionSequence Call(Action action) => Append(After(0f, action));

    internal override void StopFor(EngineObject target)
    {
        if (Concerns(target) || IsOnlyAbout(target))
            Stop();
        else
            foreach (var (_, motion) in _parts)
                motion.StopFor(target);
    }

    internal override void FinishFor(EngineObject target)
    {
        if (Concerns(target) || IsOnlyAbout(target))
            Finish();
    }

    internal override void Renew()
    {
        base.Renew();
        RenewParts();
        _pass = 0;
    }

    private protected override void Rewind()
    {
        RewindParts();
        _pass = 0;
    }

    private protected override void Place(int pass, float share)
    {
        _pass = Math.Min(_pass, pass);
        for (; _pass < pass; _pass++)
        {
            PlayTo(Shape(_pass, 1f) * Seconds);
            StartOver();
        }
        PlayTo(Shape(pass, share) * Seconds);
    }

    // The sequence goes on after its things are gone, unless nothing but those was left to move.
    private protected override bool IsLost()
    {
        if (base.IsLost())
            return true;
        var anyLost = false;
        foreach (var (_, motion) in _parts)
        {
            if (motion.Target == null || motion.IsPast)
                continue;
            if (!motion.Target.IsDestroyed)
                return false;
            anyLost = true;
        }
        return anyLost;
    }

    private protected override void OnEnded()
    {
        foreach (var (_, motion) in _parts)
            motion.Stop();
    }

    void PlayTo(double playhead)
    {
        if (playhead >= _playhead)
            for (var i = 0; i < _parts.Count && IsRunning; i++)
                _parts[i].Motion.Seek(playhead - _parts[i].Start);
        else
            for (var i = _parts.Count - 1; i >= 0 && IsRunning; i--)
                _parts[i].Motion.Seek(playhead - _parts[i].Start);
        _playhead = playhead;
    }

    void StartOver()
    {
        if (Kind == LoopKind.Restart)
            RewindParts();
        else if (Kind == LoopKind.Incremental)
            RenewParts();
    }

    void RewindParts()
    {
        for (var i = _parts.Count - 1; i >= 0; i--)
            _parts[i].Motion.Seek(-1);
        _playhead = 0;
    }

    void RenewParts()
    {
        foreach (var (_, motion) in _parts)
            motion.Renew();
        _playhead = 0;
    }

    bool IsOnlyAbout(EngineObject target)
    {
        var any = false;
        foreach (var (_, motion) in _parts)
        {
            if (motion.Target == null || motion.IsPast)
                continue;
            if (!motion.Concerns(target))
                return false;
            any = true;
        }
        return any;
    }
}
