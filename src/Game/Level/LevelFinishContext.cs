namespace Game;

/// <summary>How a level ended; a first try counts as one attempt.</summary>
public sealed record LevelFinishContext(bool IsSuccess, int Attempts);
