namespace Game;

/// <summary>The seasonal themes, for what dresses up for them. None stands for what suits any theme.</summary>
public enum EThemeGroup { kNone = 0, kVDay = 6, kPsd = 11, kWDay = 12, kEaster = 13 }
