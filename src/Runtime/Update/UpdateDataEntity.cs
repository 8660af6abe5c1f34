namespace Runtime;

/// <summary>What a fresh manifest asks for: the size of the downloads as the player reads it, or why nothing comes.</summary>
public readonly record struct UpdateDataEntity(string Data, Error? Error);
