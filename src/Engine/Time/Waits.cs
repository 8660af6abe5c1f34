namespace Engine;

/// <summary>Everything that sleeps until a later moment: routines and awaiting methods share it.</summary>
sealed class Waits(App app)
{
    readonly List<Waiter> _frame = [];
    readonly List<Waiter> _fixed = [];
    readonly List<Waiter> _end = [];

    public void Add(Moment moment, Waiter waiter)
    {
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
            if (IsOver(waiter))
                app.Journal.Guard(waiter.Resume);
            else
                list[kept++] = waiter;
        }
        list.RemoveRange(kept, count - kept);
    }

    bool IsOver(in Waiter waiter)
    {
        if (waiter.Token.IsCancellationRequested)
            return true;
        if (waiter.Frames > 0 && app.Clock.Frame < waiter.Frames)
            return false;
        if (waiter.Due > 0 && (waiter.IsReal ? app.Clock.RealNow : app.Clock.Now) + 1e-6 < waiter.Due)
            return false;
        return waiter.Condition == null || waiter.Condition();
    }
}

enum Moment { Frame, Fixed, EndOfFrame }

/// <summary>One sleeper; unset conditions hold at once.</summary>
readonly record struct Waiter(Action Resume, int Frames = 0, double Due = 0, bool IsReal = false, Func<bool>? Condition = null, CancellationToken Token = default);
