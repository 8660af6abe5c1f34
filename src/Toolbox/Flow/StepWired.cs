namespace Toolbox;

/// <summary>When a wire is followed.</summary>
public enum EWiredOption
{
    /// <summary>Its source has done what it was to do.</summary>
    kNormal,

    /// <summary>Its source is a question, answered with yes.</summary>
    kTrue,

    /// <summary>Its source is a question, answered with no.</summary>
    kFalse,
}

/// <summary>Leads from an operation, or the entry of the step, to the one that follows. Both are places in the step's list.</summary>
public readonly record struct StepWired(int Left, int Right, EWiredOption Option = EWiredOption.kNormal)
{
    public const int Entry = -1;
}
