namespace Game;

/// <summary>The form in which the studio sends the chase event.</summary>
public sealed record RMChaseEventConfig
{
    public ChaseEventConfig? eventConfig { get; init; }
}
