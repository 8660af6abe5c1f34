namespace Game;

/// <summary>A notification for later.</summary>
public sealed record NotifyInfo
{
    public string Title { get; init; } = "";
    public string Text { get; init; } = "";

    // How long from now.
    public int Day { get; init; }
    public int Hour { get; init; }
    public int Minute { get; init; }
    public int Second { get; init; }

    /// <summary>Tells the analytics which one brought the player back.</summary>
    public string CustomData { get; init; } = "notification";

    /// <summary>How long it is of use once it has come; null for ever.</summary>
    public TimeSpan? Lifetime { get; init; }

    public TimeSpan Delay => new(Day, Hour, Minute, Second);
}
