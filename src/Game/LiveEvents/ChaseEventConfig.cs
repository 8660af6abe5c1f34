namespace Game;

/// <summary>One run of the chase event, as the studio plans it.</summary>
public sealed class ChaseEventConfig
{
    /// <summary>Decides what is collected.</summary>
    public string theme = "";
}
