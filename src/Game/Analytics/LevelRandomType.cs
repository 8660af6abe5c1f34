namespace Game;

/// <summary>Whether levels come in their order or are drawn.</summary>
public enum LevelRandomType { kNormal, kRandom }
