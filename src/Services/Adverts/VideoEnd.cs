namespace Services;

/// <summary>How a player leaves a video.</summary>
public enum VideoEnd { Watched, LeftEarly }
