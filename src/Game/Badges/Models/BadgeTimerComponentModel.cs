namespace Game;

/// <summary>A countdown. The badge asks once a second for what is left.</summary>
public sealed class BadgeTimerComponentModel(Func<TimeSpan> getTime) : BadgeComponentModel
{
    public BadgeTimerComponentModel(Func<TimerData> getTime) : this(() => TimeSpan.FromSeconds(getTime().TotalSeconds)) { }

    public Func<TimeSpan> GetTime { get; } = getTime;
}
