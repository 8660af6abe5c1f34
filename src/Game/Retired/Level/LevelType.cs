namespace Game;

/// <summary>What holds the screws of a level fast.</summary>
public enum LevelType { kNone, kChain, kCord, kCover, kIce }
