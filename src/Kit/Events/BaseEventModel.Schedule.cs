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
            if (PureDuration == TimeSpan.MaxValue)
                return GetCustomTimeLeftIfDurationInfinite();
            var now = VireoTime.Now;
            if (FindLatestStart(now) is not { } start || start.Date == default)
                return TimeSpan.Zero;
            var end = EndOfRun(start.Date, now);
            if (_endTime < end)
                end = _endTime.Value;
            if (start.DeactivationDate != default && start.DeactivationDate < end)
                end = start.DeactivationDate;
            return end - now;
        }
    }

    protected virtual bool CustomIsActiveCondition => true;

    public void AddActivationDate(string source, DateTime activationDate, DateTime deactivationDate = default) =>
        _activationDates.Add(new(source, activationDate, deactivationDate));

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

    protected virtual TimeSpan GetCustomTimeLeftIfDurationInfinite() => TimeSpan.MaxValue;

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
            if (candidate.Date <= now && (latest == null || candidate.Date > latest.Date))
                latest = candidate;
        return latest;
    }

    DateTime EndOfRun(DateTime start, DateTime now)
    {
        var slot = EntireSlotDuration;
        if (SelfRepeating && slot > TimeSpan.Zero && slot != TimeSpan.MaxValue)
            start += (now - start).Ticks / slot.Ticks * slot;
        return VireoTime.Add(start, PureDuration);
    }
}
