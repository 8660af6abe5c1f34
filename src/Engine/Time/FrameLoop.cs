/*
 * Drives one frame per call of Run: the clock moves first, then come fixed steps, frame hooks,
 * late hooks, layout, picture and the end. Components enter through Join and systems through Add;
 * both are called in this fixed order. Objects passed to Doom wait in a list until one of two
 * points in the frame, so that they don't vanish in the middle of a pass.
 */
namespace Engine;

/// <summary>Runs the frames: the components' hooks and, between them, the systems that joined a phase.</summary>
public sealed class FrameLoop(App app)
{
    /// <summary>
    /// One list per phase, found by the phase's number, so the numbers must run from 0 without
    /// gaps.
    /// </summary>
    readonly List<Action>[] _systems = [.. Enum.GetValues<Phase>().Select(_ => new List<Action>())];
    readonly List<Component> _newcomers = [];
    readonly TickList _fixed = new(Ticks.Fixed, component => component.CallFixedStep());
    readonly TickList _frame = new(Ticks.Frame, component => component.CallFrame());
    readonly TickList _late = new(Ticks.Late, component => component.CallLateFrame());
    readonly List<EngineObject> _doomed = [];

    public bool IsInFrame { get; private set; }

    internal HookCalls Hooks { get; } = new();

    public void Add(Phase phase, Action system) => _systems[(int)phase].Add(system);

    public void Remove(Phase phase, Action system) => _systems[(int)phase].Remove(system);

    internal void Run(float seconds)
    {
        IsInFrame = true;
        app.Clock.Advance(seconds);
        if (app.Options.TimeProvider is ManualTime manual)
            manual.Advance(TimeSpan.FromSeconds(seconds));
        app.MainThread.RunHandedOver();
        Call(Phase.Begin);
        WelcomeNewcomers();
        // Runs as often as game time has moved ahead: at a step of 0.02 s, a frame of 0.05 s gives
        // two steps and leaves 0.01 s for later. At scale 0 time adds no steps.
        while (app.Clock.TakeFixedStep())
        {
            _fixed.Run();
            Call(Phase.Fixed);
            app.Waits.ResumeFixed();
        }
        _frame.Run();
        app.Waits.ResumeFrame();
        Call(Phase.Motion);
        // Components that joined during the steps or frame hooks get their first-frame hook before
        // the late hooks run.
        WelcomeNewcomers();
        _late.Run();
        Call(Phase.Late);
        // What the hooks doomed is gone before layout and picture; the second call takes what was
        // doomed since.
        DestroyDoomed();
        Call(Phase.Layout);
        Call(Phase.Picture);
        app.Waits.ResumeEndOfFrame();
        DestroyDoomed();
        app.Scenes.FinishLoads();
        Call(Phase.End);
        IsInFrame = false;
    }

    internal void Join(Component component)
    {
        // One that has started before and joins again doesn't get its first-frame hook twice.
        if (!component.HasStarted)
            _newcomers.Add(component);
        _fixed.Add(component);
        _frame.Add(component);
        _late.Add(component);
    }

    internal void Doom(EngineObject item) => _doomed.Add(item);

    void Call(Phase phase)
    {
        var systems = _systems[(int)phase];
        // Counted by index, because a system may add another to this phase while it runs; that one
        // is called in the same pass.
        for (var i = 0; i < systems.Count; i++)
        {
            try
            {
                systems[i]();
            }
            catch (Exception exception)
            {
                Journal.Error(exception);
            }
        }
    }

    // A first-frame hook may bring new components; they have theirs in the same pass.
    void WelcomeNewcomers()
    {
        for (var i = 0; i < _newcomers.Count; i++)
            _newcomers[i].CallFirstFrame();
        _newcomers.Clear();
    }

    void DestroyDoomed()
    {
        // Destroying an object may doom further ones; they are appended and taken in this same
        // loop before the list is cleared.
        for (var i = 0; i < _doomed.Count; i++)
            _doomed[i].DestroyNow();
        _doomed.Clear();
    }
}
