/*
 * Fires a list of triggers for one named moment of the game. Fire looks up each id in the
 * repository at that time, so triggers added after construction are found too. The listeners of
 * FireEvent are kept in the app's state and shared by all models of this type, so each gets the ID
 * to tell the moments apart.
 */
namespace Kit;

/// <summary>A moment of the game, by the name under which the game tells of it.</summary>
public sealed class GameTriggerModel
{
    readonly TriggerRepository _triggerRepository;

    public GameTriggerModel(ConfigGameTrigger config, TriggerRepository triggerRepository)
    {
        if (string.IsNullOrEmpty(config.GameTriggerId))
            throw new ArgumentException("ID cant be null or empty for game trigger model");
        (ID, TriggerIds, _triggerRepository) = (config.GameTriggerId, config.TriggerIds, triggerRepository);
    }

    /// <summary>A moment has fired all its triggers; comes a frame later.</summary>
    public static event Action<string> FireEvent
    {
        add => App.Current.State<Listeners>().Fired += value;
        remove => App.Current.State<Listeners>().Fired -= value;
    }

    public string ID { get; }
    public string[]? TriggerIds { get; }

    public void Fire()
    {
        // Only null ends here, without FireEvent. An empty list fires nothing but still tells the
        // listeners.
        if (TriggerIds == null)
        {
            VireoLogger.LogWarning($"GameTrigger '{ID}' could not find any subtriggers defined");
            return;
        }
        foreach (var id in TriggerIds)
        {
            // An unknown id is logged and skipped, so the ids after it still get their turn.
            if (_triggerRepository.TryGet(id, out var trigger))
                App.Current.Journal.Guard(trigger.Fire);
            else
                VireoLogger.LogError($"GameTrigger with id '{ID}' could not find trigger with id '{id}'", TeamType.RemoteConfigTeam);
        }
        Tell().Forget();
    }

    async Task Tell()
    {
        await Frames.Next();
        // The listeners are read after the frame, so one that subscribes right after Fire still
        // hears of it.
        App.Current.Journal.Tell(App.Current.State<Listeners>().Fired, listener => listener(ID));
    }

    sealed class Listeners
    {
        public Action<string>? Fired;
    }
}
