namespace Game;

/// <summary>Switches its own object on or off after some seconds of game time.</summary>
public sealed class AutoActivation : Component
{
    [Authored] internal float _delay;
    [Authored] internal bool _desiredState;
    [Authored] internal EMonoEvent _event;

    protected override void OnEnabled()
    {
        if (_event == EMonoEvent.Enable)
            Switch().Forget();
    }

    protected override void OnFirstFrame()
    {
        if (_event == EMonoEvent.Start)
            Switch().Forget();
    }

    // It comes also when the object was switched off in between.
    async Task Switch()
    {
        await Frames.Seconds(_delay, Life);
        Object.SetActive(_desiredState);
    }
}
