namespace Runtime;

/// <summary>How the question for the current version ended, with the numbers of the studio's records.</summary>
public enum VersionOutcome
{
    /// <summary>This program is too old: the player has to install the new one.</summary>
    Outdated = 1,

    /// <summary>Its content may have changed.</summary>
    Current = 2,

    Newer = 3,
    NoAnswer = 4,
    Unreachable = 5,
}
