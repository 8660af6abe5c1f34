/*
 * Builds analytics events for one feature and holds reports back until the game is ready.
 * FireEvent queues them until SetGameAsReady drains the queue in order; from then on it runs them
 * at once. Subclasses supply the source, which CreateEvent puts on the event beside the trigger
 * that GetTriggeredBy resolves.
 */
namespace Kit;

/// <summary>The reports of one feature. What happens before the game is on the screen is reported then.</summary>
public abstract class AnalyticsService
{
    readonly Queue<Action> _eventsToSend = new();
    bool _isGameReady;

    /// <summary>Which trigger opened the feature's present window: the one that began the event's funnel, unless it has none.</summary>
    public virtual string GetCurrentWindowTriggerId(BaseEventModel? model) =>
        QuorvinVireo.Api.TryGetFunnel(model?.CurrentActivationSource, out var funnel) ? funnel.ActivationTriggerId ?? "" : "";

    public abstract string GetSource(BaseEventModel? model);

    /// <summary>
    /// A queued report runs later, so what it reads inside is read as it stands then.
    /// </summary>
    public void FireEvent(Action report)
    {
        if (_isGameReady)
            report();
        else
            _eventsToSend.Enqueue(report);
    }

    public void SetGameAsReady()
    {
        // Set before the queue is drained, so that a report which fires another runs it at once
        // instead of queueing it.
        _isGameReady = true;
        while (_eventsToSend.TryDequeue(out var report))
            App.Current.Journal.Guard(report);
    }

    public string GetTriggeredBy(BaseEventModel? model, ETriggeredBy triggeredBy) =>
        GetTriggeredBy(model, triggeredBy, model?.CustomTriggeredBy);

    public string GetTriggeredBy(BaseEventModel? model, ETriggeredBy triggeredBy, string? customTriggeredBy)
    {
        switch (triggeredBy)
        {
            case ETriggeredBy.WidgetClick:
                return Consts.WIDGET;
            case ETriggeredBy.DeveloperApi:
                return Consts.ASTERISK_STAR;
            case ETriggeredBy.Custom:
                return customTriggeredBy ?? "";
            case ETriggeredBy.Empty:
                return "";
            // Trigger matches no case and goes straight to the lookup below; a value without a
            // case is logged first and then gets the same lookup.
            case not ETriggeredBy.Trigger:
                VireoLogger.LogError("Unexpected TriggeredBy", TeamType.VireoDeveloper);
                break;
        }
        return GetCurrentWindowTriggerId(model);
    }

    /// <summary>
    /// The event is only built here; it goes out when the caller calls Send.
    /// </summary>
    public AnalyticalEvent CreateEvent(BaseEventModel? model, string name, ETriggeredBy triggeredBy) => new AnalyticalEvent(name)
        .AddProperty(Consts.TRIGGERED_BY, GetTriggeredBy(model, triggeredBy))
        .AddProperty(Consts.SOURCE, GetSource(model));
}
