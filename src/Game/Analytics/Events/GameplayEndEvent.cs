namespace Game;

/// <summary>A level was won, lost or left.</summary>
public record struct GameplayEndEvent
{
    public string? TriggeredBy { get; set; }
    public string? FailReason { get; set; }
    public string? LevelDifficulty { get; set; }
}
