namespace Engine;

/// <summary>Waiting in async methods. They go on inside the frame, on the main thread, or end with the token.</summary>
public static class Frames
{
    public static Task Next(CancellationToken token = default) => Skip(1, token);

    public static Task Skip(int count, CancellationToken token = default) =>
        Wait(Moment.Frame, token, resume => new(resume, Frames: App.Current.Clock.Frame + count, Token: token));

    public static Task EndOfFrame(CancellationToken token = default) =>
        Wait(Moment.EndOfFrame, token, resume => new(resume, Token: token));

    public static Task FixedStep(CancellationToken token = default) =>
        Wait(Moment.Fixed, token, resume => new(resume, Token: token));

    /// <summary>Game time: stands still while the time scale is 0.</summary>
    public static Task Seconds(float seconds, CancellationToken token = default) =>
        Wait(Moment.Frame, token, resume => new(resume, Due: App.Current.Clock.Now + seconds, Token: token));

    public static Task RealSeconds(float seconds, CancellationToken token = default) =>
        Wait(Moment.Frame, token, resume => new(resume, Due: App.Current.Clock.RealNow + seconds, IsReal: true, Token: token));

    /// <summary>Tested once a frame; goes on at once when the condition already holds.</summary>
    public static Task Until(Func<bool> condition, CancellationToken token = default) =>
        condition() ? Task.CompletedTask : Wait(Moment.Frame, token, resume => new(resume, Condition: condition, Token: token));

    /// <summary>Starts a task that nobody awaits: its failure is logged, its cancellation is fine.</summary>
    public static async void Forget(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception exception)
        {
            Journal.Error(exception);
        }
    }

    static Task Wait(Moment moment, CancellationToken token, Func<Action<Exception?>, Waiter> waiter)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        var source = new TaskCompletionSource();
        App.Current.Waits.Add(moment, waiter(failure =>
        {
            if (failure != null)
                source.TrySetException(failure);
            else if (token.IsCancellationRequested)
                source.TrySetCanceled(token);
            else
                source.TrySetResult();
        }));
        return source.Task;
    }
}
