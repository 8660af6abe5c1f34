namespace Engine;

/// <summary>The places of a frame at which the engine's own systems run, in this order.</summary>
public enum Phase
{
    /// <summary>Input is read, and what workers handed over is run.</summary>
    Begin,

    /// <summary>Once for every fixed step that fits into the frame, after the components' own.</summary>
    Fixed,

    /// <summary>After the components' frame hooks: routines, then tweens and animators.</summary>
    Motion,

    /// <summary>After the components' late hooks: motions that follow what has moved.</summary>
    Late,

    /// <summary>What was destroyed in this frame is gone, and the interface finds its places.</summary>
    Layout,

    /// <summary>The picture is drawn.</summary>
    Picture,

    /// <summary>After everything else, when also what the picture's end destroyed is gone.</summary>
    End,
}
