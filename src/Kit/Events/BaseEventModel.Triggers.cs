/*
 * Decides what happens when a trigger reaches the event. OnTriggerFired records the trigger,
 * brings the active state up to date and then either asks for the window or refuses with a reason.
 * Both outcomes are told to the static events, whose handlers lie in the current app's state and
 * not in static fields.
 */
namespace Kit;

public partial class BaseEventModel
{
    /// <summary>
    /// A negative number sets no limit; 0 lets no window through.
    /// </summary>
    readonly int _maxShowsPerDay;
    readonly TimeSpan _windowCooldown;

    /// <summary>An event got a date from which it runs.</summary>
    public static event Action<BaseEventModel, ActivationDate> ActivationDateAddedEvent
    {
        add => News.DateAdded += value;
        remove => News.DateAdded -= value;
    }

    public static event Action<BaseEventModel, IReadOnlyList<ActivationDate>> ActivationDatesRemovedEvent
    {
        add => News.DatesRemoved += value;
        remove => News.DatesRemoved -= value;
    }

    /// <summary>A trigger brought an event's window.</summary>
    public static event Action<BaseEventModel> PopFromTriggerEvent
    {
        add => News.Popped += value;
        remove => News.Popped -= value;
    }

    /// <summary>A trigger reached an event, and its window didn't come.</summary>
    public static event Action<BaseEventModel, EPopFailReason> PopFromTriggerFailedEvent
    {
        add => News.PopFailed += value;
        remove => News.PopFailed -= value;
    }

    /// <summary>
    /// Setting it changes only the save object; it takes a Save to store it, as in OnTriggerFired.
    /// </summary>
    public bool HasBeenTriggered
    {
        get => SaveComponent.SaveObject.HasBeenTriggered;
        set => SaveComponent.SaveObject.HasBeenTriggered = value;
    }

    /// <summary>A show in the future comes from a clock that was wrong; it holds no window back.</summary>
    public bool WindowCooldownPassed =>
        SaveComponent.SaveObject.LastShowDate is var last && (last == default || last > VireoTime.Now || VireoTime.Now > VireoTime.Add(last, _windowCooldown));

    public bool MaxShowsPerDayReached =>
        _maxShowsPerDay >= 0 && SaveComponent.SaveObject.WindowShows.GetValueOrDefault(VireoTime.Today) >= _maxShowsPerDay;

    public bool CanShowWindowOnTrigger =>
        IsActive && WindowCooldownPassed && ShowWindowOnTrigger && !MaxShowsPerDayReached && CustomShowWindowOnTriggerCondition();

    static Listeners News => App.Current.State<Listeners>();

    /// <summary>A trigger reached the event through one of its funnels: the event shows its window if nothing speaks against it.</summary>
    public void OnTriggerFired(FunnelModel funnelModel, TriggerModel? trigger)
    {
        // Recorded and saved before the state is looked at, so handlers of ActivateEvent already
        // find the event triggered. This stays even if the window is refused below.
        SetTriggeredBy(ETriggeredBy.Trigger);
        HasBeenTriggered = true;
        SaveComponent.Save();
        TrySwitchActiveState();
        if (trigger?.TriggerMode == ETriggerMode.Activate)
            return;
        if (!CanShowWindowOnTrigger)
        {
            Refuse(GetTriggerFailureReason(funnelModel));
            return;
        }
        // Asked only after all other conditions hold, so a refused event uses up no slot. Without
        // a trigger the comparison is false and the window comes without one.
        if (trigger?.TryConsumePopupSlot() == false)
        {
            Refuse(EPopFailReason.QueuePopupLimitReached);
            return;
        }
        VireoLogger.Log($"Can show window on trigger for offer {ID} so we show it");
        AskForWindow();
        App.Current.Journal.Tell(News.Popped, listener => listener(this));
        OnPopAbstract();
    }

    protected virtual bool CustomShowWindowOnTriggerCondition() => true;

    /// <summary>What the feature itself has against the window.</summary>
    protected virtual EPopFailReason GetCustomPopFailReason() => EPopFailReason.None;

    void Refuse(EPopFailReason reason)
    {
        VireoLogger.Log($"Offer failed to pop with reason: {reason}");
        VireoAnalytics.SendPopupFailed(EFeature.Offers, reason.ToString(), ID);
        // The other refusals still run OnPopAbstract, just as a shown window does; a full queue
        // doesn't.
        if (reason != EPopFailReason.QueuePopupLimitReached)
            OnPopAbstract();
        App.Current.Journal.Tell(News.PopFailed, listener => listener(this, reason));
    }

    EPopFailReason GetTriggerFailureReason(FunnelModel funnelModel)
    {
        // Several reasons may hold at once, and the first found is reported. With a limited
        // PureDuration a reached claim limit also makes IsActive false, so the limits are asked
        // first and NotActiveYet last. None remains when only CustomShowWindowOnTriggerCondition
        // objected and the feature gave no reason.
        if (GetCustomPopFailReason() is var custom and not EPopFailReason.None)
            return custom;
        if (IsReachedItsClaimLimit)
            return EPopFailReason.ClaimAmountReachedInOffer;
        if (funnelModel.IsFunnelClaimLimitReached)
            return EPopFailReason.ClaimAmountReachedInFunnel;
        if (funnelModel.IsScheduleClaimLimitReached)
            return EPopFailReason.ClaimAmountReachedInSchedule;
        if (!ShowWindowOnTrigger)
            return EPopFailReason.DisabledInConfig;
        if (!WindowCooldownPassed)
            return EPopFailReason.InCooldown;
        if (MaxShowsPerDayReached)
            return EPopFailReason.MaxShowsPerDayReached;
        return IsActive ? EPopFailReason.None : EPopFailReason.NotActiveYet;
    }

    /// <summary>
    /// Adding, removing and telling must all meet the same instance, which is why each goes through
    /// News.
    /// </summary>
    sealed class Listeners
    {
        public Action<BaseEventModel, ActivationDate>? DateAdded;
        public Action<BaseEventModel, IReadOnlyList<ActivationDate>>? DatesRemoved;
        public Action<BaseEventModel>? Popped;
        public Action<BaseEventModel, EPopFailReason>? PopFailed;
    }
}
