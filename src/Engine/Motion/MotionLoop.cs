namespace Engine;

/// <summary>All running motions of the application, each with the clock it follows.</summary>
sealed class MotionLoop
{
    readonly App _app = App.Current;
    readonly List<Motion> _newcomers = [];
    readonly List<Motion>[] _running = [[], [], []];
    int _seed;

    public MotionLoop()
    {
        _app.Loop.Add(Phase.Motion, () => Advance(MotionClock.Frame));
        _app.Loop.Add(Phase.Late, () => Advance(MotionClock.Late));
        _app.Loop.Add(Phase.Fixed, () => Advance(MotionClock.Fixed));
    }

    public void Add(Motion motion) => _newcomers.Add(motion);

    /// <summary>Tells one trembling thing from the next without using up the program's chance, which belongs to the rules.</summary>
    public int NextSeed() => _seed += 7919;

    /// <summary>Does something with every running motion; sequences pass it on to their parts.</summary>
    public void ForEach(EngineObject target, Action<Motion, EngineObject> action)
    {
        Welcome();
        foreach (var motions in _running)
            for (var i = 0; i < motions.Count; i++)
                if (motions[i].Owner == null)
                    action(motions[i], target);
    }

    void Advance(MotionClock clock)
    {
        Welcome();
        var motions = _running[(int)clock];
        var count = motions.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
            if (TryAdvance(motions[i]))
                motions[kept++] = motions[i];
        motions.RemoveRange(kept, count - kept);
    }

    // A motion joins its clock only here: until then the code that made it may still choose another, or put it into a sequence.
    void Welcome()
    {
        for (var i = 0; i < _newcomers.Count; i++)
            if (_newcomers[i] is { IsRunning: true, Owner: null } motion)
                _running[(int)motion.Clock].Add(motion);
        _newcomers.Clear();
    }

    bool TryAdvance(Motion motion)
    {
        try
        {
            return motion.Advance(_app.Clock);
        }
        catch (Exception exception)
        {
            _app.Journal.Write(JournalLevel.Error, exception.Message, exception);
            motion.Stop();
            return false;
        }
    }
}
