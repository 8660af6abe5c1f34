namespace Kit;

/// <summary>
/// Ends the time in which offers go on as they were when the program started. Events look at the clock before it does, so
/// that none of them begins anew in the first second.
/// </summary>
public sealed class TickHandler
{
    public static TickHandler Current => App.Current.State<TickHandler>();

    /// <summary>That time is over: what runs now has gone on.</summary>
    public event Action? FirstTickEvent;

    public bool IsFirstTick { get; private set; } = true;

    public void StartTicking()
    {
        StopTicking();
        VireoTick.TickEvent += Tick;
    }

    public void StopTicking() => VireoTick.TickEvent -= Tick;

    void Tick()
    {
        if (!IsFirstTick)
            return;
        IsFirstTick = false;
        App.Current.Journal.Tell(FirstTickEvent, static listener => listener());
    }
}
