namespace Game;

/// <summary>How large the chests of a bar are, when it has so many.</summary>
public sealed class ChestScaleEntry
{
    public int ChestCount;

    /// <summary>Of the next one and of the last.</summary>
    public float HighlightedScale = 1f;

    public float RegularScale = 1f;
}
