/*
 * Builds funnels, triggers and game triggers from the settings, and fires the game triggers when
 * the game reports a moment. BuildTriggers has to run first, as FireTrigger finds only what it has
 * built. Until SetGameAsReady calls FireQueuedTriggers, moments are queued; afterwards they fire
 * at once. Funnels and triggers are looked up by id in their repositories, and callers can
 * subscribe to the firing of a single trigger.
 */
using System.Diagnostics.CodeAnalysis;

namespace Kit;

public sealed partial class QuorvinVireo
{
    readonly FunnelRepository _funnelRepository = new();
    readonly TriggerRepository _triggerRepository = new();
    readonly Dictionary<string, GameTriggerModel> _gameTriggers = [];

    /// <summary>Moments that came before the game was on the screen.</summary>
    readonly Queue<GameTriggerModel> _triggerQueue = [];
    /// <summary>
    /// Set by FireQueuedTriggers and never reset, so the queue is used only before that call.
    /// </summary>
    bool _offersAllowedToShow;

    internal IEnumerable<string> GameTriggerIds => _gameTriggers.Keys;

    /// <summary>A moment of the game has come; the settings say what follows.</summary>
    internal void FireTrigger(string? triggerId)
    {
        if (string.IsNullOrEmpty(triggerId))
            return;
        // Only known triggers get into the queue: an id that comes before BuildTriggers is logged
        // and dropped, not kept for later.
        if (!_gameTriggers.TryGetValue(triggerId, out var trigger))
        {
            VireoLogger.LogError($"Can't find game trigger with id '{triggerId}'", TeamType.RemoteConfigTeamOrGameDeveloper);
            return;
        }
        VireoLogger.Log($"{(_offersAllowedToShow ? "Fire" : "Enqueue")} game trigger {triggerId}");
        if (_offersAllowedToShow)
            trigger.Fire();
        else
            _triggerQueue.Enqueue(trigger);
    }

    internal bool TryGetFunnel(string? id, [NotNullWhen(true)] out FunnelModel? funnel) => _funnelRepository.TryGet(id, out funnel);

    internal bool TryGetTrigger(string? id, [NotNullWhen(true)] out TriggerModel? trigger) => _triggerRepository.TryGet(id, out trigger);

    /// <summary>The condition of a trigger.</summary>
    internal bool TryGetTriggerArguments(string? triggerId, out string? arguments)
    {
        var isFound = TryGetTrigger(triggerId, out var trigger);
        arguments = trigger?.Arguments;
        return isFound;
    }

    internal void SubscribeOnFireTrigger(string? id, Action callback)
    {
        if (string.IsNullOrEmpty(id))
            return;
        // The trigger must have been built already; a subscription that comes too early is logged
        // and not remembered.
        if (TryGetTrigger(id, out var trigger))
            trigger.OnFiredLocal += callback;
        else
            VireoLogger.LogError($"Can't find trigger with id '{id}'", TeamType.GameDeveloper);
    }

    internal void UnsubscribeOnFireTrigger(string? id, Action callback)
    {
        // The callback must equal the one subscribed, as a newly written lambda would remove
        // nothing. An unknown id is passed over without an error.
        if (TryGetTrigger(id, out var trigger))
            trigger.OnFiredLocal -= callback;
    }

    void FireQueuedTriggers()
    {
        // Set before the queue is emptied, so a moment reported while a queued trigger fires runs
        // at once, ahead of those still waiting.
        _offersAllowedToShow = true;
        while (_triggerQueue.TryDequeue(out var trigger))
            trigger.Fire();
    }

    // Funnels look for events, triggers for funnels, moments of the game for triggers.
    void BuildTriggers(bool isLocal)
    {
        var funnels = LoadFunnels(isLocal);
        var triggers = VireoUtil.LoadAndDeserialize<ConfigTriggers>(isLocal, "qvoAllTriggers", "LocalConfig/Offers/Triggers", "AllTriggers");
        var limit = VireoUtil.LoadAndDeserialize<ConfigGlobalQueuePopupLimit>(isLocal, "qvoGlobalQueuePopupLimit", "LocalConfig/Offers/GlobalQueuePopupLimit");
        var gameTriggers = VireoUtil.LoadAndDeserialize<ConfigGameTriggers>(isLocal, "qvoAllGameTriggers", "LocalConfig/Offers/GameTriggers", "AllGameTriggers");

        Build("funnel", funnels, funnel => funnel.FunnelId,
            (id, funnel) => _funnelRepository.Add(id, new(funnel, _baseEventRepository)));
        Build("trigger", triggers?.Triggers, trigger => trigger.TriggerId,
            (id, trigger) => _triggerRepository.Add(id, new(trigger, PropertiesContext, _funnelRepository, limit?.QueuePopupLimit ?? -1)));
        // Of two entries with the same id the first stays, and the later one is dropped without an
        // error.
        Build("game_trigger", gameTriggers?.GameTriggers, trigger => trigger.GameTriggerId,
            (id, trigger) => _gameTriggers.TryAdd(id, new(trigger, _triggerRepository)));
    }

    internal static IEnumerable<ConfigFunnel?> LoadFunnels(bool isLocal)
    {
        // Works in two steps: the first setting lists keys, and each key leads to a group of
        // funnels. A missing group adds nothing to the joined sequence.
        var keys = VireoUtil.LoadAndDeserialize<List<string>>(isLocal, "qvoAllFunnelKeys", "LocalConfig/Offers/AllFunnelKeys", "AllFunnelKeys");
        return VireoUtil.LoadAndDeserializeMulti<ConfigFunnels>(isLocal, keys).SelectMany(group => group?.Funnels ?? []);
    }

    static void Build<T>(string kind, IEnumerable<T?>? entries, Func<T, string?> idOf, Action<string, T> add) where T : class
    {
        // Only a missing list is reported as empty_config; a list without entries passes silently.
        if (entries == null)
        {
            VireoAnalytics.SendBadConfig(EFeature.Offers, kind, "empty_config");
            return;
        }
        // OfType drops null entries, so idOf and add never see one.
        foreach (var entry in entries.OfType<T>())
        {
            if (idOf(entry) is { Length: > 0 } id)
            {
                // One that can't be built costs only itself.
                App.Current.Journal.Guard(() => add(id, entry));
                continue;
            }
            // For "game_trigger" the log says "Empty game trigger id detected" and the report
            // carries "empty_game_trigger_id"; the loop then goes on with the next entry.
            VireoLogger.LogError($"Empty {kind.Replace('_', ' ')} id detected", TeamType.RemoteConfigTeam);
            VireoAnalytics.SendBadConfig(EFeature.Offers, kind, $"empty_{kind}_id");
        }
    }
}
