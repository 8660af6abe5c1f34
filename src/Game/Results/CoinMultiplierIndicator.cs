namespace Game;

/// <summary>What is shown when the coins were multiplied by this number.</summary>
public sealed class CoinMultiplierIndicator
{
    public float Multiplier;
    public SceneObject? Target;

    /// <summary>Shows the one that is nearest to the multiplier, and hides the others.</summary>
    public static void Choose(IReadOnlyList<CoinMultiplierIndicator> indicators, float multiplier)
    {
        var nearest = indicators.Where(static indicator => indicator.Target.Exists()).MinBy(indicator => Math.Abs(indicator.Multiplier - multiplier));
        foreach (var indicator in indicators)
            indicator.Target.OrNull()?.SetActive(indicator == nearest);
    }
}
