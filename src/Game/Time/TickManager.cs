/*
 * Drives registered tickables from the app loop's Motion phase, to which the constructor adds
 * Advance until Dispose removes it. Advance serves the every-frame list first, then sums up the
 * frame times and serves the every-second list once a full second has gathered.
 */
namespace Game;

public sealed class TickManager : ITickManager, IDisposable
{
    const float ONE_SECOND = 1f;

    readonly List<ITickable> _everyFrameTicks = [];
    readonly List<ITickable> _everySecondTicks = [];
    readonly App _app = App.Current;
    float _oneSecondTimer;

    public TickManager() => _app.Loop.Add(Phase.Motion, Advance);

    public void Register(ITickable tickable, ETickUpdateRate updateRate) =>
        (updateRate == ETickUpdateRate.EveryFrame ? _everyFrameTicks : _everySecondTicks).Add(tickable);

    public void Unregister(ITickable tickable)
    {
        // Takes one entry out of each list, so a tickable registered twice at one rate needs two
        // calls.
        _everyFrameTicks.Remove(tickable);
        _everySecondTicks.Remove(tickable);
    }

    public void Dispose() => _app.Loop.Remove(Phase.Motion, Advance);

    void Advance()
    {
        var delta = _app.Clock.Delta;
        Tick(_everyFrameTicks, delta);
        // A frame of 2.5 seconds makes one pass and leaves 1.5, so the next frame makes another.
        _oneSecondTimer += delta;
        if (_oneSecondTimer < ONE_SECOND)
            return;
        // After a long frame the passes that are due follow in the next frames.
        _oneSecondTimer -= ONE_SECOND;
        Tick(_everySecondTicks, delta);
    }

    static void Tick(List<ITickable> tickables, float delta)
    {
        // Goes by index because a Tick may register or unregister, which would break a foreach.
        // One added meanwhile is reached in the same pass.
        for (var i = 0; i < tickables.Count; i++)
        {
            var tickable = tickables[i];
            tickable.Tick(delta);
            // One that has unregistered leaves its place to the next.
            if (i < tickables.Count && tickables[i] != tickable)
                i--;
        }
    }
}
