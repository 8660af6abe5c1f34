namespace Game;

/// <summary>What kind of level runs: a main level, one of the calendar, or one of a theme activity.</summary>
public enum ELevelMode { kNone, kNormal, kChallenge, kTheme }
