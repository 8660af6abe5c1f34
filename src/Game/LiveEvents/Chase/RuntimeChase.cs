using Runtime;

namespace Game;

/// <summary>
/// The player's run through the chase event. What they collect breaks one pinata after the other; broken ones are
/// remembered by their numbers, and once a cycle has no whole one left the next begins. Each change is stored at once.
/// </summary>
public sealed class RuntimeChase
{
    readonly StoredRecord<ChaseData> _stored;
    readonly ITimeProvider _time;
    readonly ChaseReport _report;

    public RuntimeChase(StoredRecord<ChaseData> stored, ITimeProvider time)
    {
        (_stored, _time) = (stored, time);
        UtcStartDate = EventDate.Read(Data.startDate) ?? time.UtcNow;
        UtcEndDate = EventDate.Read(Data.endDate) ?? time.UtcNow;
        _report = new(this);
        RefreshTimeOut();
    }

    public DateTimeOffset UtcStartDate { get; }
    public DateTimeOffset UtcEndDate { get; private set; }

    ChaseData Data { get => _stored.Value; set => _stored.Value = value; }

    /// <summary>Stays true, whatever the clock says afterwards.</summary>
    public bool IsTimeOut { get; private set; }

    /// <summary>The run is closed for good.</summary>
    public bool IsCompleted
    {
        get => Data.isCompeleted;
        set => Data = Data with { isCompeleted = value };
    }

    public string EventId => Data.eventId;
    public ChaseEventConfig EventConfig => Data.eventConfig;
    public int CycleIndex => Data.cycleIndex;

    /// <summary>A run that begins. The analytics are told by <see cref="ReportCycleStarted"/>.</summary>
    public static ChaseData Begin(ChaseEventConfig eventConfig, DateTimeOffset now) => new()
    {
        eventConfig = eventConfig,
        eventId = eventConfig.GetEventId(),
        startDate = EventDate.Write(EventDate.Read(eventConfig.start_date) ?? now),
        endDate = EventDate.Write(EventDate.Read(eventConfig.end_date) ?? now.AddMinutes(1)),
    };

    /// <summary>Null in an event without pinatas.</summary>
    public ChaseCycleConfig? GetCurrentCycleConfig() => EventConfig.cycles.ElementAtOrDefault(Data.cycleIndex);

    /// <summary>What was collected in this cycle.</summary>
    public int GetChaseBooster() => Data.chaseCurrency;

    public string GetCoreSegment() => EventConfig.SegmentId;
    public bool IsMilestoneRewarded(int number) => Data.finishMilestones.Contains(number);

    /// <summary>No pinata of the whole event is left.</summary>
    public bool IsAllMilestoneRewarded() =>
        Data.cycleIndex >= EventConfig.cycles.Count - 1 && (GetCurrentCycleConfig() == null || IsCycleMilestoneRewarded());

    public bool IsCycleMilestoneRewarded() =>
        GetCurrentCycleConfig()?.milestones.All(milestone => IsMilestoneRewarded(milestone.milestoneNumber)) == true;

    /// <summary>The pinatas that can be broken now, in their order.</summary>
    public IEnumerable<RewardableMilestone> FindRewardableMilestones() => (GetCurrentCycleConfig()?.milestones ?? [])
        .Select(static (milestone, index) => (Milestone: milestone, Index: index))
        .Where(item => Data.chaseCurrency >= item.Milestone.TotalCurrencyNeededForReward && !IsMilestoneRewarded(item.Milestone.milestoneNumber))
        .Select(static item => new RewardableMilestone(item.Index, item.Milestone, item.Milestone.ConvertToRewardDatas()));

    public MileStoneConfig? GetRewardableMilestone() => FindRewardableMilestones().FirstOrDefault()?.milestone;

    /// <summary>The pinata that comes next, and what the cycle needs for it; the last one once all are broken.</summary>
    public void FindNextMilestoneNeedCurrency(out int nextIndex, out int nextNeed)
    {
        var milestones = GetCurrentCycleConfig()?.milestones ?? [];
        var next = milestones.TakeWhile(milestone => IsMilestoneRewarded(milestone.milestoneNumber)).Count();
        nextIndex = Math.Max(0, Math.Min(next, milestones.Count - 1));
        nextNeed = milestones.ElementAtOrDefault(nextIndex)?.TotalCurrencyNeededForReward ?? 0;
    }

    /// <summary>How many things to collect a level holds. Nobody needs more than the last cycle does.</summary>
    public int GetLevelCollectableCount() =>
        Data.cycleIndex >= EventConfig.cycles.Count - 1 && Data.chaseCurrency >= (GetCurrentCycleConfig()?.TotalCurrencyNeededForComplete ?? 0)
            ? 0
            : EventConfig.currency_per_level;

    /// <summary>Whether levels like this one hold things to collect. The very first one never does.</summary>
    public bool IsChaseLevel(ELevelMode mode, int id) => (mode, EventConfig.currency_receive) switch
    {
        (ELevelMode.kNormal, _) when id < 2 => false,
        (_, "all") or (ELevelMode.kNormal, "main") or (ELevelMode.kChallenge, "challenge") => true,
        _ => false,
    };

    /// <returns>Whether that changes anything.</returns>
    public bool AddChaseBooster(int count)
    {
        if (count == 0)
            return false;
        Data = Data with { chaseCurrency = Data.chaseCurrency + count };
        return true;
    }

    /// <returns>False when it was broken before.</returns>
    public bool OnMilestoneRewarded(int number, bool report)
    {
        if (IsMilestoneRewarded(number))
            return false;
        Data = Data with { finishMilestones = [.. Data.finishMilestones, number] };
        if (report)
            App.Current.Journal.Guard(_report.TellBroken, number);
        if (IsCycleMilestoneRewarded())
            MoveToNextCycle();
        return true;
    }

    /// <summary>For testers, who needn't wait for the end.</summary>
    public void ResetEndDate(DateTimeOffset utcEnd)
    {
        UtcEndDate = utcEnd;
        Data = Data with { endDate = EventDate.Write(utcEnd) };
    }

    public void RefreshTimeOut() => IsTimeOut |= _time.UtcNow > UtcEndDate;

    /// <summary>Tells the analytics once in each cycle.</summary>
    public void ReportCycleStarted()
    {
        if (Data.mileReportStarted || IsTimeOut || GetCurrentCycleConfig() == null)
            return;
        Data = Data with { mileReportStarted = true };
        App.Current.Journal.Guard(_report.TellCycleStarted);
    }

    /// <summary>The state of the run, for the statistics that accompany every event.</summary>
    public IReadOnlyDictionary<string, object?> GetEventStats() => _report.Summarize();

    void MoveToNextCycle()
    {
        if (Data.cycleIndex >= EventConfig.cycles.Count - 1)
            return;
        var rest = Math.Max(0, Data.chaseCurrency - GetCurrentCycleConfig()!.TotalCurrencyNeededForComplete);
        Data = Data with
        {
            chaseCurrency = EventConfig.resetBetweenCycles ? 0 : rest,
            cycleIndex = Data.cycleIndex + 1,
            mileReportStarted = false,
            finishMilestones = [],
        };
        ReportCycleStarted();
    }
}
