namespace Game;

/// <summary>A countdown between two moments, in Unix seconds.</summary>
public interface ITimer
{
    long StartTime { get; }
    long EndTime { get; }
    long ElapsedTime { get; }
    long TimeLeft { get; }
    bool HasExpired { get; }

    /// <summary>A second or more has passed.</summary>
    event Action? Ticked;

    /// <summary>Once, after the last tick.</summary>
    event Action? Expired;
}
