namespace Toolbox;

/// <summary>The colours that a bar may have.</summary>
public enum ProgressBarColor { Red, Pink, Orange, Yellow, Green, Blue, Indigo, Violet, White }

/// <summary>The colours of floating words and of effects.</summary>
public enum CustomColor { WarmOrange, VeryLightYellow, Turquoise, DirtyViollet }
