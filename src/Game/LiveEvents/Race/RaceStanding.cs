namespace Game;

/// <summary>Where a racer stands.</summary>
/// <param name="Rank">From 1.</param>
/// <param name="Levels">Won in this race.</param>
public readonly record struct RaceStanding(int Rank, int Levels);
