namespace Kit;

public partial class BaseEventModel
{
    readonly List<ActivationDate> _activationDates = [];
    DateTime? _endTime;

    /// <summary>Once a second, before the event looks whether it still runs.</summary>
    public event Action? TickEvent;
    public event Action<BaseEventModel>? ActivateEvent;
    public event Action<BaseEventModel>? DeactivateEvent;

    /// <summary>The largest span for an endless event.</summary>
    public TimeSpan PureDuration { get; set; }

    /// <summary>The pause between two runs of an event that repeats itself; the largest span for one that never comes again.</summary>
    public TimeSpan PureCooldown { get; set; }

    /// <summary>What was told last; <see cref="IsActive"/> looks at the clock.</summary>
    public bool CurrentActive { get; set; }

    public bool IsActive => TimeLeft > TimeSpan.Zero && CustomIsActiveCondition;

    public TimeSpan EntireSlotDuration =>
        PureDuration == TimeSpan.MaxValue || PureCooldown == TimeSpan.MaxValue ? TimeSpan.MaxValue : PureDuration + PureCooldown;

    /// <summary>Until the present run ends; zero or less when none is running.</summary>
    public TimeSpan TimeLeft
    {
        get
        {
            var now = VireoTime.Now;
            var start = FindLatestStart(now);
            if (PureDuration == TimeSpan.MaxValue)
            {
                var (left, last) = (GetCustomTimeLeftIfDurationInfinite(), LastMoment(start));
                return last == DateTime.MaxValue ? left : Earlier(left, last - now);
            }
            if (start == null || start.Date == default || HasReachedClaimLimit(start))
                return TimeSpan.Zero;
            return Earlier(EndOfRun(start.Date, now) - now, LastMoment(start) - now);
        }
    }

    /// <summary>When the latest run began; null before the first one.</summary>
    protected DateTime? RunStart => VireoTime.Now is var now && FindLatestStart(now) is { } run ? StartOfRun(run.Date, now) : null;

    /// <summary>The run that the present moment lies in, whoever began it.</summary>
    public ActivationDate? CurrentActivationDate
    {
        get
        {
            var now = VireoTime.Now;
            return _activationDates.Find(run => run.Date <= now && VireoTime.Add(run.Date, PureDuration) >= now);
        }
    }

    public string CurrentActivationSource => CurrentActivationDate?.Source ?? "";
    public DateTime CurrentStartDate => CurrentActivationDate?.Date ?? DateTime.UnixEpoch;

    public DateTime CurrentEndDate => CurrentActivationDate is { } run
        ? VireoTime.Add(run.Date, PureDuration) is var end && _endTime <= end ? _endTime.Value : end
        : DateTime.UnixEpoch;

    /// <summary>The player has claimed as much as the event gives, for ever or in the present part of its funnel's schedule.</summary>
    public bool IsReachedItsClaimLimit => HasReachedClaimLimit(FindLatestStart(VireoTime.Now));

    protected virtual bool CustomIsActiveCondition => true;

    public ActivationDate? GetActivationDate(string source) => _activationDates.Find(run => run.Source == source);

    /// <summary>Of the runs that this source began and that have no fixed end.</summary>
    public DateTime? GetLatestStart(string source) => _activationDates
        .Where(run => run.Source == source && run.DeactivationDate == default && run.Date <= VireoTime.Now).Max(run => (DateTime?)run.Date);

    public void AddActivationDate(string source, DateTime activationDate, DateTime deactivationDate = default, FunnelModel? funnelModel = null)
    {
        var run = new ActivationDate(source, activationDate, deactivationDate, funnelModel);
        _activationDates.Add(run);
        OnActivationDateAdded(funnelModel);
        App.Current.Journal.Tell(News.DateAdded, listener => listener(this, run));
    }

    public void RemoveActivationDatesFromSource(string source)
    {
        var runs = _activationDates.FindAll(run => run.Source == source);
        _activationDates.RemoveAll(runs.Contains);
        App.Current.Journal.Tell(News.DatesRemoved, listener => listener(this, runs));
    }

    /// <summary>How long the event runs when it begins on this date.</summary>
    public TimeSpan GetDuration(DateTime activationDate)
    {
        if (_endTime is not { } end || (PureDuration != TimeSpan.MaxValue && VireoTime.Add(activationDate, PureDuration) <= end))
            return PureDuration;
        return activationDate > end ? TimeSpan.Zero : end - activationDate;
    }

    /// <summary>The same with the pause after it: when the next event of a funnel may begin.</summary>
    public TimeSpan GetEntireSlotDuration(DateTime activationDate) =>
        GetDuration(activationDate) is var duration && PureCooldown > TimeSpan.MaxValue - duration ? TimeSpan.MaxValue : duration + PureCooldown;

    /// <summary>Takes another end than the settings say.</summary>
    public void OverrideEndTime(DateTime newEndTime) => _endTime = newEndTime;

    public void RemoveOverrideOfEndTime() => _endTime = Config.Base!.EndTime;

    public void IgnoreEndTime() => _endTime = null;

    /// <summary>Tells when the event began or ended since the last look.</summary>
    public void TrySwitchActiveState()
    {
        var isActive = IsActive;
        if (isActive == CurrentActive)
            return;
        OnActiveStateChangedAbstract();
        CurrentActive = isActive;
        App.Current.Journal.Tell(isActive ? ActivateEvent : DeactivateEvent, listener => listener(this));
        if (!isActive)
            OnDeactiveAbstract();
    }

    /// <summary>Nothing is left in it for the player, so that it takes no place in a funnel.</summary>
    public virtual bool IsFullyClaimedAbstract() => false;

    /// <summary>Its time doesn't count when a funnel looks whether its row has run out.</summary>
    public virtual bool SkipCondition() => false;

    protected virtual TimeSpan GetCustomTimeLeftIfDurationInfinite() => TimeSpan.MaxValue;

    protected virtual void OnActivationDateAdded(FunnelModel? funnelModel) { }

    /// <summary>While <see cref="CurrentActive"/> still holds the old state.</summary>
    protected virtual void OnActiveStateChangedAbstract() { }
    protected virtual void OnDeactiveAbstract() { }

    void OnTick()
    {
        VireoTick.Tell(TickEvent);
        TrySwitchActiveState();
    }

    ActivationDate? FindLatestStart(DateTime now)
    {
        ActivationDate? latest = null;
        foreach (var candidate in _activationDates)
            if (candidate.Date <= now && candidate.IsInForce && (latest == null || candidate.Date > latest.Date))
                latest = candidate;
        return latest;
    }

    bool HasReachedClaimLimit(ActivationDate? run)
    {
        var limits = Config.Base!;
        if (limits.TotalMaxClaims != -1 && SaveComponent.SaveObject.ClaimCounter >= limits.TotalMaxClaims)
            return true;
        return limits.MaxClaims != -1 && run?.Funnel?.CurrentScheduleSegment is { } segment && segment.GetOfferClaimAmount(ID) >= limits.MaxClaims;
    }

    DateTime LastMoment(ActivationDate? run)
    {
        var last = _endTime ?? DateTime.MaxValue;
        return run != null && run.DeactivationDate != default && run.DeactivationDate < last ? run.DeactivationDate : last;
    }

    static TimeSpan Earlier(TimeSpan one, TimeSpan other) => one < other ? one : other;

    DateTime EndOfRun(DateTime start, DateTime now) => VireoTime.Add(StartOfRun(start, now), PureDuration);

    // Each slot of an event that repeats itself is a run.
    DateTime StartOfRun(DateTime start, DateTime now) => SelfRepeating && EntireSlotDuration is var slot && slot > TimeSpan.Zero && slot != TimeSpan.MaxValue
        ? start + (now - start).Ticks / slot.Ticks * slot
        : start;
}
