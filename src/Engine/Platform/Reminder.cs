namespace Engine;

/// <summary>A notification that the system shows the player at a given time, whether the program runs or not.</summary>
public sealed record Reminder(string Title, string Text, DateTimeOffset Due)
{
    /// <summary>Given when it's scheduled.</summary>
    public int Id { get; init; }

    /// <summary>Handed back when the player opens the program through it.</summary>
    public string Data { get; init; } = "";

    public string SmallIcon { get; init; } = "";
    public string LargeIcon { get; init; } = "";

    /// <summary>The count on the program's badge.</summary>
    public int Number { get; init; }

    /// <summary>From then on it would tell something wrong, and isn't shown any more; null for what stays true.</summary>
    public DateTimeOffset? Until { get; init; }
}
