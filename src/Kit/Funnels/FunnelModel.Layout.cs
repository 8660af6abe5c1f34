namespace Kit;

public sealed partial class FunnelModel
{
    bool CanActivate()
    {
        var now = VireoTime.Now;
        if (IsCalendarFunnel && IsUsingSchedule && SegmentAt(now) == null)
            return false;
        // One in the future comes from a clock that was wrong, and would keep the funnel closed for as long.
        if (ActivationDate == default || ActivationDate > now)
            return true;
        if (IsCalendarFunnel && now > Config.EndTime)
            return false;
        return EntireDuration() is var duration && duration != TimeSpan.MaxValue && now > VireoTime.Add(ActivationDate, duration);
    }

    void Activate(string triggerId)
    {
        (SaveObject.ActivationDate, SaveObject.ActivationTriggerId) = (VireoTime.Now, triggerId);
        // What has no place now gets none when the program starts again either, though the player claims more until then.
        SaveObject.SkippedEvents = IsScheduleClaimLimitReached
            ? [.. _distinctModels.Select(model => model.ID)]
            : [.. _distinctModels.Where(model => model.IsFullyClaimedAbstract()).Select(model => model.ID)];
        SaveObject.RepeatingSince = _distinctModels.Where(model => model.SelfRepeating).ToDictionary(model => model.ID, model => model.GetLatestStart(ID));
        Save();
        App.Current.Journal.Tell(App.Current.State<Listeners>().Activated, listener => listener(this));
        foreach (var model in _distinctModels)
            model.RemoveActivationDatesFromSource(ID);
        LayOut();
    }

    /// <summary>Gives each event its time, from the moment at which the funnel opened.</summary>
    void LayOut()
    {
        if (SaveObject.HideForever)
            return;
        if (IsCohortFunnel)
            foreach (var model in _distinctModels)
                model.IgnoreEndTime();
        LayOutRow();
        // What repeated itself when the row opened again does so until its new turn.
        foreach (var model in _distinctModels)
            if (SaveObject.RepeatingSince?.GetValueOrDefault(model.ID) is { } start)
                model.AddActivationDate(ID, start, funnelModel: this);
    }

    void LayOutRow()
    {
        var start = ActivationDate;
        foreach (var model in BaseEventModels)
        {
            if (IsSkipped(model))
                continue;
            var slot = model.GetEntireSlotDuration(start);
            var isCut = false;
            if (IsCalendarFunnel && IsUsingEndTime && IsLaterThan(EndTime))
            {
                model.OverrideEndTime(EndTime);
                isCut = true;
            }
            DateTime lastMoment = default;
            if (IsCalendarFunnel && IsUsingSchedule && EndTimeWithinScheduleSegment(ActivationDate) is var end && IsLaterThan(end))
            {
                lastMoment = end;
                isCut = true;
            }
            model.AddActivationDate(ID, start, lastMoment, this);
            if (isCut || slot == TimeSpan.MaxValue)
                return;
            start += slot;

            bool IsLaterThan(DateTime limit) => slot == TimeSpan.MaxValue || VireoTime.Add(start, slot) > limit;
        }
    }

    bool IsSkipped(BaseEventModel model) => SaveObject.SkippedEvents?.Contains(model.ID) ?? model.IsFullyClaimedAbstract();

    TimeSpan EntireDuration()
    {
        var sum = TimeSpan.Zero;
        foreach (var model in BaseEventModels)
        {
            if (model.SkipCondition() || model.GetActivationDate(ID) is not { } run || run.Date < ActivationDate)
                continue;
            var slot = model.GetEntireSlotDuration(run.Date);
            // What is cut off by the end of its part of the schedule comes again with the next one.
            if (run.DeactivationDate != default && run.DeactivationDate - run.Date is var cut && cut < model.GetDuration(run.Date))
                slot = model.PureCooldown > TimeSpan.MaxValue - cut ? TimeSpan.MaxValue : cut + model.PureCooldown;
            if (slot > TimeSpan.MaxValue - sum)
                return TimeSpan.MaxValue;
            sum += slot;
        }
        return sum;
    }

    /// <summary>When the segment of this moment ends. Between two of them nothing runs on after the next has begun.</summary>
    DateTime EndTimeWithinScheduleSegment(DateTime time) =>
        SegmentAt(time)?.EndTime ?? Schedule.Select(segment => segment.StartTime).Where(start => start > time).DefaultIfEmpty(time).Min();
}
