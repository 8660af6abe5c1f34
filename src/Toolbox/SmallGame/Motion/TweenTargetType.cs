namespace Toolbox;

/// <summary>Which end of the way a template gives; the other one is what was there at first. The values are stored.</summary>
public enum TweenTargetType { From = 0, To = 1 }
