using Newtonsoft.Json;

namespace Game;

/// <summary>
/// The player's run through the chase event. What they collect breaks one pinata after the other; broken ones are
/// remembered by their numbers, and once a cycle has no whole one left the next begins.
/// </summary>
public sealed class RuntimeChase
{
    readonly ITimeProvider _time;
    readonly ChaseReport _report;
    ChaseData _data;

    /// <summary>Goes on.</summary>
    public RuntimeChase(ChaseData data, ITimeProvider time)
    {
        _time = time;
        _data = data with { cycleIndex = Math.Clamp(data.cycleIndex, 0, Math.Max(0, data.eventConfig.cycles.Count - 1)) };
        UtcStartDate = EventDate.Read(data.startDate) ?? time.UtcNow;
        UtcEndDate = EventDate.Read(data.endDate) ?? time.UtcNow;
        _report = new(this);
        RefreshTimeOut();
    }

    /// <summary>Begins. The analytics are told by <see cref="ReportCycleStarted"/>.</summary>
    public RuntimeChase(ChaseEventConfig eventConfig, ITimeProvider time) : this(new ChaseData
    {
        eventConfig = eventConfig,
        eventId = eventConfig.GetEventId(),
        startDate = EventDate.Write(EventDate.Read(eventConfig.start_date) ?? time.UtcNow),
        endDate = EventDate.Write(EventDate.Read(eventConfig.end_date) ?? time.UtcNow.AddMinutes(1)),
    }, time)
    {
    }

    public DateTimeOffset UtcStartDate { get; }
    public DateTimeOffset UtcEndDate { get; private set; }

    /// <summary>Stays true, whatever the clock says afterwards.</summary>
    public bool IsTimeOut { get; private set; }

    /// <summary>The run is closed for good.</summary>
    public bool IsCompleted
    {
        get => _data.isCompeleted;
        set => _data = _data with { isCompeleted = value };
    }

    public string EventId => _data.eventId;
    public ChaseEventConfig EventConfig => _data.eventConfig;
    public int CycleIndex => _data.cycleIndex;

    /// <summary>Null in an event without pinatas.</summary>
    public ChaseCycleConfig? GetCurrentCycleConfig() => EventConfig.cycles.ElementAtOrDefault(_data.cycleIndex);

    /// <summary>What was collected in this cycle.</summary>
    public int GetChaseBooster() => _data.chaseCurrency;

    public string GetCoreSegment() => EventConfig.SegmentId;
    public string GetSaveString() => JsonConvert.SerializeObject(_data);
    public bool IsMilestoneRewarded(int number) => _data.finishMilestones.Contains(number);

    /// <summary>No pinata of the whole event is left.</summary>
    public bool IsAllMilestoneRewarded() =>
        _data.cycleIndex >= EventConfig.cycles.Count - 1 && (GetCurrentCycleConfig() == null || IsCycleMilestoneRewarded());

    public bool IsCycleMilestoneRewarded() =>
        GetCurrentCycleConfig()?.milestones.All(milestone => IsMilestoneRewarded(milestone.milestoneNumber)) == true;

    /// <summary>The pinatas that can be broken now, in their order.</summary>
    public IEnumerable<RewardableMilestone> FindRewardableMilestones() => (GetCurrentCycleConfig()?.milestones ?? [])
        .Select(static (milestone, index) => (Milestone: milestone, Index: index))
        .Where(item => _data.chaseCurrency >= item.Milestone.TotalCurrencyNeededForReward && !IsMilestoneRewarded(item.Milestone.milestoneNumber))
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
        _data.cycleIndex >= EventConfig.cycles.Count - 1 && _data.chaseCurrency >= (GetCurrentCycleConfig()?.TotalCurrencyNeededForComplete ?? 0)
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
        _data = _data with { chaseCurrency = _data.chaseCurrency + count };
        return count != 0;
    }

    /// <returns>False when it was broken before.</returns>
    public bool OnMilestoneRewarded(int number, bool report)
    {
        if (IsMilestoneRewarded(number))
            return false;
        _data = _data with { finishMilestones = [.. _data.finishMilestones, number] };
        if (report)
            _report.TellBroken(number);
        if (IsCycleMilestoneRewarded())
            MoveToNextCycle();
        return true;
    }

    /// <summary>For testers, who needn't wait for the end.</summary>
    public void ResetEndDate(DateTimeOffset utcEnd)
    {
        UtcEndDate = utcEnd;
        _data = _data with { endDate = EventDate.Write(utcEnd) };
    }

    public void RefreshTimeOut() => IsTimeOut |= _time.UtcNow > UtcEndDate;

    /// <summary>Tells the analytics once in each cycle.</summary>
    public void ReportCycleStarted()
    {
        if (_data.mileReportStarted || IsTimeOut || GetCurrentCycleConfig() == null)
            return;
        _data = _data with { mileReportStarted = true };
        _report.TellCycleStarted();
    }

    /// <summary>The state of the run, for the statistics that accompany every event.</summary>
    public IReadOnlyDictionary<string, object?> GetEventStats() => _report.Summarize();

    void MoveToNextCycle()
    {
        if (_data.cycleIndex >= EventConfig.cycles.Count - 1)
            return;
        var rest = Math.Max(0, _data.chaseCurrency - GetCurrentCycleConfig()!.TotalCurrencyNeededForComplete);
        _data = _data with
        {
            chaseCurrency = EventConfig.resetBetweenCycles ? 0 : rest,
            cycleIndex = _data.cycleIndex + 1,
            mileReportStarted = false,
            finishMilestones = [],
        };
        ReportCycleStarted();
    }
}
