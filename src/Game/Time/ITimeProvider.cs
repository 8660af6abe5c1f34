namespace Game;

/// <summary>The time that live events, offers and timers go by.</summary>
public interface ITimeProvider
{
    DateTimeOffset UtcNow { get; }
    long UtcNowMillis { get; }
    long UnixUtcSeconds { get; }
}
