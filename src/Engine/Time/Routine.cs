using System.Collections;

namespace Engine;

/// <summary>
/// A method that runs in steps, over many frames. Its first step runs inside the call that starts it;
/// it ends with its last step, when it is stopped, or when its owner is disabled.
/// </summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> _steps = new();
    readonly App _app = App.Current;
    readonly Action _resume;

    internal Routine(IEnumerator steps)
    {
        _steps.Push(steps);
        _resume = Advance;
    }

    public bool IsDone { get; private set; }

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        while (_steps.TryPop(out var steps))
            (steps as IDisposable)?.Dispose();
    }

    internal void Advance()
    {
        while (!IsDone)
        {
            if (!TryStep(_steps.Peek()))
            {
                _steps.Pop();
                IsDone = _steps.Count == 0;
                continue;
            }
            if (IsDone)
                return;
            if (_steps.Peek().Current is IEnumerator inner)
            {
                _steps.Push(inner);
                continue;
            }
            Sleep(_steps.Peek().Current);
            return;
        }
    }

    bool TryStep(IEnumerator steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception exception)
        {
            _app.Journal.Write(JournalLevel.Error, exception.Message, exception);
            Stop();
            return true;
        }
    }

    void Sleep(object? reason)
    {
        var clock = _app.Clock;
        switch (reason)
        {
            case Wait wait:
                var due = wait.Duration > 0 ? (wait.IsReal ? clock.RealNow : clock.Now) + wait.Duration : 0;
                _app.Waits.Add(wait.Moment, new(_resume, Due: due, IsReal: wait.IsReal, Condition: wait.Condition));
                break;
            case Routine other:
                _app.Waits.Add(Moment.Frame, new(_resume, Condition: () => other.IsDone || IsDone));
                break;
            case Task task:
                _app.Waits.Add(Moment.Frame, new(_resume, Condition: () => task.IsCompleted || IsDone));
                break;
            default:
                _app.Waits.Add(Moment.Frame, new(_resume, Frames: clock.Frame + 1));
                break;
        }
    }
}
