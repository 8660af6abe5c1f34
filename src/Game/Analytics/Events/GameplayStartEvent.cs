/*
 * Travels from LevelAnalyticsReporter over the bus to GameplayFlowEventsProcessor, which reports
 * it.
 */
namespace Game;

/// <summary>A level begins.</summary>
public record struct GameplayStartEvent
{
    public string? LevelDifficulty { get; set; }
    public int Targets { get; set; }
}
