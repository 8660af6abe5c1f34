namespace Engine;

/// <summary>Everything that sleeps until a later moment: routines and awaiting methods share it.</summary>
sealed class Waits(App app)
{
    readonly List<Waiter> _frame = [];
    readonly List<Waiter> _fixed = [];
    readonly List<Waiter> _end = [];

    public void Add(Moment moment, Waiter waiter)
    {
        // A worker that waits for a frame goes on there.
        if (!app.IsMainThread)
        {
            app.MainThread.Post(() => Add(moment, waiter));
            return;
        }
        var list = moment switch { Moment.Fixed => _fixed, Moment.EndOfFrame => _end, _ => _frame };
        list.Add(waiter);
    }

    public void ResumeFrame() => Resume(_frame);
    public void ResumeFixed() => Resume(_fixed);
    public void ResumeEndOfFrame() => Resume(_end);

    // A waiter that comes while the others resume keeps its place behind the counted ones until the next pass.
    void Resume(List<Waiter> list)
    {
        var count = list.Count;
        if (count == 0)
            return;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var waiter = list[i];
            if (IsOver(waiter, out var failure))
                Wake(waiter, failure);
            else
                list[kept++] = waiter;
        }
        list.RemoveRange(kept, count - kept);
    }

    void Wake(in Waiter waiter, Exception? failure)
    {
        try
        {
            waiter.Resume(failure);
        }
        catch (Exception exception)
        {
            app.Journal.Write(JournalLevel.Error, exception.Message, exception);
        }
    }

    /// <summary>Also true when the condition fails; whoever waits has to hear of it.</summary>
    bool IsOver(in Waiter waiter, out Exception? failure)
    {
        failure = null;
        if (waiter.Token.IsCancellationRequested || waiter.Routine is { IsDone: true })
            return true;
        if (waiter.Frames > 0 && app.Clock.Frame < waiter.Frames)
            return false;
        if (waiter.Due > 0 && (waiter.IsReal ? app.Clock.RealNow : app.Clock.Now) + 1e-6 < waiter.Due)
            return false;
        try
        {
            return waiter.Condition == null || waiter.Condition();
        }
        catch (Exception exception)
        {
            failure = exception;
            return true;
        }
    }
}

enum Moment { Frame, Fixed, EndOfFrame }

/// <summary>One sleeper; unset conditions hold at once. It hears of a condition that failed.</summary>
readonly record struct Waiter(
    Action<Exception?> Resume, int Frames = 0, double Due = 0, bool IsReal = false, Func<bool>? Condition = null,
    CancellationToken Token = default, Routine? Routine = null);
