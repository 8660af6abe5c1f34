namespace Runtime;

/// <summary>What sets a presentation going by itself.</summary>
public enum EPlayTrigger { None, PlayOnStart, PlayOnEnable, PlayOnDisable }
