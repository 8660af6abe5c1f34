/*
 * Turns the rating settings into models, which RateUSFeature searches for one that is due. Without
 * any entries it logs an error and returns an empty list, and the feature then reports that it
 * didn't initialize.
 */
namespace Kit;

static class RateUSInitializer
{
    public static List<RateUSModel> Initialize(bool isLocal)
    {
        var properties = VireoUtil.LoadAndDeserialize<ConfigRateUSProperties>(isLocal, "qvoRateUs", "LocalConfig/RateUS/qvoRateUs");
        if (properties?.RateUsEvents is { Length: > 0 } events)
            return [.. NamedEvents.In(events.Where(HasId)).Select(static config => new RateUSModel(config))];
        VireoLogger.LogError("Failed to get values for RateUS configs", TeamType.RemoteConfigTeam);
        return [];
    }

    /// <summary>
    /// A null entry passes without an error; only one that exists but has no id is logged and
    /// dropped.
    /// </summary>
    static bool HasId(ConfigRateUSEvent? config)
    {
        if (config == null || !string.IsNullOrEmpty(config.Base?.Id))
            return true;
        VireoLogger.LogError("Empty RateUS offer id detected", TeamType.RemoteConfigTeam);
        return false;
    }
}
