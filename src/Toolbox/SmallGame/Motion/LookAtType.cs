namespace Toolbox;

/// <summary>The axis around which something turns to face a point.</summary>
public enum LookAtType { Up, Right, Forward }
