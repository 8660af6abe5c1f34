namespace Game;

/// <summary>Ends of periods that are stored. A clock that was wrong once must not leave one years ahead.</summary>
public static class Deadlines
{
    /// <summary>The stored end or, when it is further away than a period lasts, one period from now.</summary>
    public static DateTime Within(TimeSpan period, DateTime end, DateTime now) => end - now > period ? now + period : end;

    /// <summary>The same in seconds.</summary>
    public static long Within(long period, long end, long now) => end - now > period ? now + period : end;

    /// <summary>The end of the period that runs now, where another one of these periods, long ago or yet to come, has the given end.</summary>
    public static DateTime Next(TimeSpan period, DateTime end, DateTime now) => end + Math.Floor((now - end) / period + 1) * period;
}
