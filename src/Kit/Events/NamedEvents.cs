namespace Kit;

/// <summary>By its id the kit remembers what has become of an event, so each needs one of its own.</summary>
static class NamedEvents
{
    /// <summary>Those of a setting that can run. One without an id is left out, and the first of an id stays.</summary>
    public static IReadOnlyList<T> In<T>(IEnumerable<T?>? events) where T : BaseConfigEvent
    {
        var named = new OrderedDictionary<string, T>();
        foreach (var config in (events ?? []).OfType<T>())
            if (config.Base?.Id is { Length: > 0 } id)
                QvoExtensions.TrySafeAdd(named, id, config);
            else
                VireoLogger.LogError($"An event without an id is left out: {typeof(T).Name}", TeamType.RemoteConfigTeam);
        return named.Values;
    }
}
