namespace Engine;

/// <summary>What a repeated motion does after each pass.</summary>
public enum LoopKind
{
    /// <summary>Starts over from its first value.</summary>
    Restart,

    /// <summary>Goes back the way it came.</summary>
    Yoyo,

    /// <summary>Goes on from where it is.</summary>
    Incremental,
}
