namespace Runtime;

/// <summary>
/// Plays a presentation that a template's author put together, command by command. A new run ends the one before, and
/// so does the end of the component.
/// </summary>
public sealed class CommandSequenceRunner : Component
{
    [Authored] internal EPlayTrigger _playTrigger;
    [Authored] internal List<ISequenceCommand?> _commands = [];

    CancellationTokenSource? _run;

    /// <summary>The task ends with the last command; one that fails, or a newer run, ends it as well.</summary>
    public async Task Play()
    {
        Stop();
        using var run = CancellationTokenSource.CreateLinkedTokenSource(Life);
        _run = run;
        try
        {
            foreach (var command in _commands)
                if (command != null)
                    await command.ExecuteAsync(run.Token);
        }
        finally
        {
            if (_run == run)
                _run = null;
        }
    }

    /// <summary>For buttons, and for all others who don't wait for the end.</summary>
    public void PlayFromVantorEvent() => Play().Forget();

    /// <summary>Ends the run at its present command.</summary>
    public void Stop()
    {
        _run?.Cancel();
        _run = null;
    }

    protected override void OnFirstFrame() => TryPlayForTrigger(EPlayTrigger.PlayOnStart);

    protected override void OnEnabled() => TryPlayForTrigger(EPlayTrigger.PlayOnEnable);

    protected override void OnDisabled() => TryPlayForTrigger(EPlayTrigger.PlayOnDisable);

    protected override void OnDestroyed() => Stop();

    void TryPlayForTrigger(EPlayTrigger trigger)
    {
        if (trigger == _playTrigger)
            Play().Forget();
    }
}
