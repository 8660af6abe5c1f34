/*
 * Keeps two UTC clock readings and gives the span between them.
 */
namespace Runtime;

/// <summary>How long the start took.</summary>
public sealed class TimeData : Singleton<TimeData>
{
    DateTimeOffset _begin;
    DateTimeOffset _over;

    public void RecordBeginTime() => _begin = App.Current.Clock.UtcNow;
    public void RecordOverTime() => _over = App.Current.Clock.UtcNow;
    /// <summary>
    /// Needs both moments recorded; before either, it is zero.
    /// </summary>
    public TimeSpan GetIntervalTime() => _over - _begin;
}
