namespace Kit;

/// <summary>What several labels mean together.</summary>
public enum MergeMode
{
    /// <summary>What goes by the first of them that is known.</summary>
    UseFirst,

    /// <summary>What goes by any of them.</summary>
    Union,

    /// <summary>What goes by all of them.</summary>
    Intersection,
}
