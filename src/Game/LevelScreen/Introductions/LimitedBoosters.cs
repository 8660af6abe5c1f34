namespace Game;

/// <summary>Which of the boosters that last for some time come into a level that begins.</summary>
readonly record struct LimitedBoosters(bool XRay, bool Box, bool Hole)
{
    public bool HasAny => XRay || Box || Hole;

    /// <param name="isBoxUnlock">The timed box is in the level already, or was.</param>
    /// <param name="isHoleUnlock">The same of the timed hole.</param>
    public static LimitedBoosters Of(bool isBoxUnlock, bool isHoleUnlock)
    {
        var timed = TimeLimitedBoostersManager.Instance;
        if (!timed.IsTimeLimitedEnabled())
            return default;
        var hasXRay = ScopeRegistry.Instance.TryResolveInScope<WinStreakManager>(EngagementFeaturesInstaller.SCOPE_NAME, out var streak) && streak.StartXRay;
        return new(hasXRay && !isBoxUnlock && !isHoleUnlock, !isBoxUnlock && timed.IsTimeLimitedBoxEnabled(), !isHoleUnlock && timed.IsTimeLimitedHoleEnabled());
    }
}
