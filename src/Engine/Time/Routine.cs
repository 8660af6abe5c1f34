using System.Collections;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>
/// A method that runs in steps, over many frames. Its first step runs inside the call that starts it;
/// it ends with its last step, when it is stopped, or when its owner is disabled.
/// </summary>
public sealed class Routine : IPending
{
    readonly Stack<IEnumerator> _steps = new();
    readonly App _app = App.Current;
    readonly Action<Exception?> _resume;
    Action? _ended;
    bool _isStepping;

    internal Routine(IEnumerator steps)
    {
        _steps.Push(steps);
        _resume = Resume;
    }

    public bool IsDone { get; private set; }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        // Stopped by a step of its own, it is cleared away when that returns.
        if (!_isStepping)
            End();
    }

    /// <summary>Ends them as one: none goes on because another, for which it waits, has ended.</summary>
    internal static void StopAll(List<Routine> routines)
    {
        foreach (var routine in routines)
            routine.IsDone = true;
        foreach (var routine in routines)
            if (!routine._isStepping)
                routine.End();
    }

    internal void Advance()
    {
        while (!IsDone)
        {
            var steps = _steps.Peek();
            var hasMore = TryStep(steps);
            if (IsDone)
                break;
            if (!hasMore)
            {
                _steps.Pop();
                IsDone = _steps.Count == 0;
            }
            else if (steps.Current is IEnumerator inner)
            {
                _steps.Push(inner);
            }
            else
            {
                Sleep(steps.Current);
                return;
            }
        }
        End();
    }

    void Resume(Exception? failure)
    {
        if (failure == null)
            Advance();
        else
            Fail(failure);
    }

    bool TryStep(IEnumerator steps)
    {
        _isStepping = true;
        try
        {
            return steps.MoveNext();
        }
        catch (Exception exception)
        {
            Fail(exception);
            return false;
        }
        finally
        {
            _isStepping = false;
        }
    }

    void Fail(Exception exception)
    {
        _app.Journal.Write(JournalLevel.Error, exception.Message, exception);
        Stop();
    }

    void End()
    {
        while (_steps.TryPop(out var steps))
            if (steps is IDisposable disposable)
                _app.Journal.Guard(disposable.Dispose);
        // Those who wait for it go on in the same frame.
        var ended = _ended;
        _ended = null;
        ended?.Invoke();
    }

    // As with await, whoever waits for a task fails with it.
    static bool HasEnded(Task task)
    {
        if (task.Exception?.InnerException is { } failure)
            ExceptionDispatchInfo.Throw(failure);
        return task.IsCompleted;
    }

    void Sleep(object? reason)
    {
        var clock = _app.Clock;
        switch (reason)
        {
            case Wait { Moment: Moment.Frame, Condition: null } wait:
                var now = wait.IsReal ? clock.RealNow : clock.Now;
                _app.Waits.Add(Moment.Frame, new(_resume, clock.Frame + 1, now + wait.Duration, wait.IsReal, Routine: this));
                break;
            case Wait wait:
                _app.Waits.Add(wait.Moment, new(_resume, Condition: wait.Condition, Routine: this));
                break;
            case Routine { IsDone: false } other:
                other._ended += Advance;
                break;
            case IPending pending:
                _app.Waits.Add(Moment.Frame, new(_resume, Condition: () => pending.IsDone, Routine: this));
                break;
            case Task task:
                _app.Waits.Add(Moment.Frame, new(_resume, Condition: () => HasEnded(task), Routine: this));
                break;
            default:
                _app.Waits.Add(Moment.Frame, new(_resume, Frames: clock.Frame + 1, Routine: this));
                break;
        }
    }
}
