namespace Runtime;

/// <summary>The sheets on which windows lie, from back to front.</summary>
public enum UILayer { LowLayer, MidLayer, HighLayer, HighestLayer }
