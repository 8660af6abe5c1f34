namespace Services;

public enum ConfigOrigin
{
    /// <summary>They came with the game.</summary>
    Default,

    /// <summary>They were fetched in an earlier run.</summary>
    Cached,

    /// <summary>They were fetched in this run.</summary>
    Remote,
}
