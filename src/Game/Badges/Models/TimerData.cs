/*
 * Turns days, hours, minutes and seconds into one total: 1, 2, 3, 4 give 93784 seconds.
 */
namespace Game;

/// <summary>A time in whole units.</summary>
public record struct TimerData(int Days, int Hours, int Minutes, int Seconds)
{
    public readonly int TotalSeconds => Days * 86400 + Hours * 3600 + Minutes * 60 + Seconds;
    public readonly int TotalMilliseconds => TotalSeconds * 1000;
}
