namespace Engine;

/// <summary>When a motion takes its steps.</summary>
public enum MotionClock
{
    /// <summary>Once a frame, after the components' frame hooks.</summary>
    Frame,

    /// <summary>Once a frame, after the components' late hooks.</summary>
    Late,

    /// <summary>With every fixed step.</summary>
    Fixed,
}
