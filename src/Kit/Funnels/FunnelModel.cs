namespace Kit;

/// <summary>
/// A row of events that a trigger opens: each begins when the one before has had its time and its pause. It can open
/// again when the whole row has run out.
/// </summary>
public sealed partial class FunnelModel : Saveable<FunnelSave>
{
    /// <summary>Each once, in their order.</summary>
    readonly List<BaseEventModel> _distinctModels;

    public FunnelModel(ConfigFunnel config, BaseEventRepository? baseEventRepository = null)
    {
        if (string.IsNullOrEmpty(config.FunnelId))
            throw new ArgumentException("ID can't be null or empty");
        (Config, ID) = (config, config.FunnelId);
        Schedule = [.. (config.Schedule ?? []).Select((segment, i) => new FunnelScheduleSegmentModel(segment, $"{ID}-{i}", config.ScheduleMode))];
        BaseEventModels = FindEvents(baseEventRepository ?? new());
        _distinctModels = [.. BaseEventModels.Distinct()];
        Load();
        if (ActivationDate != default)
            LayOut();
        // One that is listed twice counts its claims twice.
        foreach (var model in BaseEventModels)
            model.ClaimEvent += OnClaim;
    }

    /// <summary>Some funnel has opened.</summary>
    public static event Action<FunnelModel> FunnelActivatedEvent
    {
        add => App.Current.State<Listeners>().Activated += value;
        remove => App.Current.State<Listeners>().Activated -= value;
    }

    public ConfigFunnel Config { get; }
    public string ID { get; }
    public bool IsUsingEndTime => Config.EndTime != null;
    public DateTime EndTime => Config.EndTime ?? default;
    public bool IsUsingSchedule => Schedule.Count > 0;
    public IReadOnlyList<FunnelScheduleSegmentModel> Schedule { get; }

    /// <summary>In the order of the settings; one that is listed twice comes twice.</summary>
    public IReadOnlyList<BaseEventModel> BaseEventModels { get; }

    public override string SaveID => "Funnel." + ID;

    /// <summary>The default date before it has ever opened.</summary>
    public DateTime ActivationDate => SaveObject.ActivationDate;
    public string? ActivationTriggerId => SaveObject.ActivationTriggerId;
    public bool IsCalendarFunnel => SaveObject.FunnelType == EFunnelType.Calendar;
    public bool IsCohortFunnel => SaveObject.FunnelType == EFunnelType.Cohort;

    public bool IsActive => ActivationDate != default && !IsFunnelClaimLimitReached && !IsScheduleClaimLimitReached;
    public bool IsFunnelClaimLimitReached => Config.TotalMaxClaims != -1 && SaveObject.ClaimAmount >= Config.TotalMaxClaims;
    public bool IsScheduleClaimLimitReached => CurrentScheduleSegment is { IsClaimLimitReached: true };

    /// <summary>None between the segments, and without a schedule.</summary>
    public FunnelScheduleSegmentModel? CurrentScheduleSegment => SegmentAt(VireoTime.Now);

    /// <summary>Opens the funnel if the trigger wants that, and lets its events show their windows.</summary>
    public void OnTriggerFired(string triggerId, EFunnelType funnelType, TriggerModel? trigger = null)
    {
        ApplyTriggerActivation(triggerId, funnelType, trigger?.TriggerMode ?? ETriggerMode.Full);
        DispatchTriggerPopupsInConfigOrder(trigger);
    }

    public void ApplyTriggerActivation(string triggerId, EFunnelType funnelType, ETriggerMode mode)
    {
        SaveObject.FunnelType = funnelType;
        if (mode != ETriggerMode.Popup && CanActivate())
            Activate(triggerId);
        else
            Save();
    }

    public void DispatchTriggerPopupsInConfigOrder(TriggerModel? trigger = null)
    {
        foreach (var model in GetDistinctOffersForTriggerDispatch())
            model.OnTriggerFired(this, trigger);
    }

    public IReadOnlyList<BaseEventModel> GetDistinctOffersForTriggerDispatch()
    {
        if (Config.Events is { Length: > 0 } events && _distinctModels.Count == 0)
            VireoLogger.LogError($"Funnel '{ID}' has invalid offers '{string.Join(',', events)}'", TeamType.RemoteConfigTeamOrGameDeveloper);
        return _distinctModels;
    }

    List<BaseEventModel> FindEvents(BaseEventRepository repository)
    {
        var models = new List<BaseEventModel>();
        foreach (var id in Config.Events ?? [])
        {
            if (repository.TryGet(id, out var model))
                models.Add(model);
            else
                VireoLogger.LogError($"Funnel with id '{ID}' could not find with id '{id}'", TeamType.RemoteConfigTeam);
        }
        return models;
    }

    // Asked each second by every event.
    FunnelScheduleSegmentModel? SegmentAt(DateTime time)
    {
        for (var i = 0; i < Schedule.Count; i++)
            if (Schedule[i].Contains(time))
                return Schedule[i];
        return null;
    }

    void OnClaim(string bundleId, string offerId, bool offerWasClaimed) => Preferences.Current.Together(() =>
    {
        if (offerWasClaimed)
        {
            SaveObject.ClaimAmount++;
            Save();
        }
        CurrentScheduleSegment?.OnClaim(bundleId, offerId, offerWasClaimed);
    });

    sealed class Listeners
    {
        public Action<FunnelModel>? Activated;
    }
}
