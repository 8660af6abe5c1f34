namespace Toolbox;

/// <summary>How a bar with marks lies.</summary>
public enum EDynamicNodeType { kHorizontal, kVertical }
