namespace Kit;

/// <summary>What the game asks of the rating: <c>QuorvinVireo.Api.RateUs().TryShowRateUs(level)</c>.</summary>
public static class BootstrapRateUs
{
    public static RateUSFeature RateUs(this QuorvinVireo sdk) => RateUSFeature.Current;

    /// <summary>At the start of a level: asks the player for a rating when it's time for it, and tells whether a window comes.</summary>
    public static bool TryShowRateUs(this RateUSFeature feature, int level)
    {
        var isShown = false;
        QuorvinVireo.Api.RunOnlyAfterInitOrThrow(() => isShown = feature.TryShowForLevel(level, isAutoShowOnLevelChange: false));
        return isShown;
    }
}
