namespace Game;

/// <summary>The running countdowns as they are stored.</summary>
public sealed record TimerServiceSaveInfo(Dictionary<string, TimerServiceSaveInfo.TimerSaveInfo> Timers)
{
    public sealed record TimerSaveInfo(long Start, long End);
}
