using System.Collections;

namespace Runtime;

/// <summary>Runs routines and queued work for those who are no component themselves, across changes of scene.</summary>
public static class RoutineTool
{
    public static Routine StartRoutine(IEnumerator steps) => Carrier.Instance.StartRoutine(steps);

    public static void StopAllRoutines() => Carrier.Instance.StopRoutines();

    /// <summary>Runs heavy work one piece a frame, in the order in which it was queued.</summary>
    public static void ExecAction(Action action, Action? callBack = null) => Carrier.Instance.Queue(action + callBack);

    /// <summary>Runs the action in the next frame.</summary>
    public static void ExecActionImmediately(Action action, Action? callBack = null) =>
        App.Current.MainThread.Post(action + callBack);

    /// <summary>Waits in real time, also while the game stands still.</summary>
    public static void WaitingForExec(float seconds, Action action) => StartRoutine(Later(seconds, action));

    static IEnumerator Later(float seconds, Action action)
    {
        yield return Wait.RealSeconds(seconds);
        action();
    }

    sealed class Carrier : SingletonSceneBehaviorAutoCreateNoDestroy<Carrier>
    {
        readonly Queue<Action> _waiting = new();

        public void Queue(Action action)
        {
            _waiting.Enqueue(action);
            if (_waiting.Count == 1)
                WorkOff().Forget();
        }

        // No routine: it goes on when all of those are stopped.
        async Task WorkOff()
        {
            do
            {
                await Frames.Next(Life);
                App.Current.Journal.Guard(_waiting.Peek());
                _waiting.Dequeue();
            }
            while (_waiting.Count > 0);
        }
    }
}
