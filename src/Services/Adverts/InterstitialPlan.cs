namespace Services;

/// <summary>How often the publisher shows an advert between levels.</summary>
public sealed record InterstitialPlan
{
    /// <summary>One after so many levels; 0 for none at all.</summary>
    public int EveryLevels { get; init; }

    /// <summary>The least time since any other full-screen advert.</summary>
    public float RestSeconds { get; init; } = 90f;
}
