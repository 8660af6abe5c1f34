namespace Engine;

/// <summary>
/// The times of a frame, in seconds since the start. Game time stands still while <see cref="Scale"/> is 0;
/// real time goes on. A frame that took long counts at most <see cref="LongestFrame"/>, so that nothing leaps.
/// </summary>
public sealed class Clock(TimeProvider provider)
{
    // A frame began a little before its code asks for the time.
    const float Soon = 0.01f;

    float _scale = 1f;

    public float Scale
    {
        get => _scale;
        set => _scale = Math.Max(0f, value);
    }

    public float FixedDelta { get; set; } = 1f / 50f;
    public float LongestFrame { get; set; } = 0.1f;

    public double Now { get; private set; }
    public double UnscaledNow { get; private set; }
    public double RealNow { get; private set; }
    public double FixedNow { get; private set; }
    public float Delta { get; private set; }
    public float UnscaledDelta { get; private set; }
    public int Frame { get; private set; }

    public DateTimeOffset UtcNow => provider.GetUtcNow();
    public DateTimeOffset LocalNow => provider.GetLocalNow();

    /// <summary>Where the player lives.</summary>
    public TimeZoneInfo Zone => provider.LocalTimeZone;

    public DateTimeOffset ToLocal(DateTimeOffset moment) => TimeZoneInfo.ConvertTime(moment, Zone);

    /// <summary>
    /// How many seconds it is until just after the next full one of a time. A countdown that is shown anew then changes
    /// evenly; once every second from any moment on, it would now and then leave out a number.
    /// </summary>
    public static float UntilNextSecond(DateTimeOffset time) =>
        1f + Soon - (float)(time.Ticks % TimeSpan.TicksPerSecond) / TimeSpan.TicksPerSecond;

    /// <summary>The moment that a date names; one that doesn't say that it's in UTC is the player's own.</summary>
    public DateTimeOffset MomentOf(DateTime date)
    {
        if (date.Kind == DateTimeKind.Utc)
            return new(date);
        var local = DateTime.SpecifyKind(date, DateTimeKind.Unspecified);
        return new(local, Zone.GetUtcOffset(local));
    }

    internal void Advance(float seconds)
    {
        Frame++;
        RealNow += seconds;
        UnscaledDelta = Math.Min(seconds, LongestFrame);
        UnscaledNow += UnscaledDelta;
        Delta = UnscaledDelta * Scale;
        Now += Delta;
    }

    /// <summary>Takes one fixed step if game time has run far enough ahead.</summary>
    internal bool TakeFixedStep()
    {
        if (FixedNow + FixedDelta > Now + 1e-6)
            return false;
        FixedNow += FixedDelta;
        return true;
    }
}
