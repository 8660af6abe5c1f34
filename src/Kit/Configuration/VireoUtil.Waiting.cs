using System.Globalization;

namespace Kit;

public static partial class VireoUtil
{
    const float LongestWait = 10f;

    public static Task WaitUntilAsync(Func<bool> condition) => Frames.Until(condition);

    public static Task WaitWhileAsync(Func<bool> condition) => Frames.Until(() => !condition());

    /// <summary>Goes on when the condition holds, and also when that takes too long or can't be decided: a wait must end.</summary>
    public static async Task SafeWaitUntilAsync(Func<bool> condition, float timeoutSeconds = LongestWait)
    {
        using var end = new CancellationTokenSource();
        var wait = UnsafeWaitUntilAsync(condition, end.Token);
        await Task.WhenAny(wait, EmergencyDelayAsync(TimeSpan.FromSeconds(timeoutSeconds), end.Token));
        end.Cancel();
        if (wait.Exception?.InnerException is { } failure)
            VireoLogger.LogException(failure, "We can't decide whether to wait on");
    }

    public static Task SafeWaitWhileAsync(Func<bool> condition, float timeoutSeconds = LongestWait) =>
        SafeWaitUntilAsync(() => !condition(), timeoutSeconds);

    /// <summary>Waits for ever, unless the token ends it. Neither is a failure.</summary>
    public static async Task UnsafeWaitUntilAsync(Func<bool> condition, CancellationToken token) =>
        await Frames.Until(() => token.IsCancellationRequested || condition());

    public static Task UnsafeWaitWhileAsync(Func<bool> condition, CancellationToken token) =>
        UnsafeWaitUntilAsync(() => !condition(), token);

    /// <summary>How long something may take that should have come. Who has it by then ends the delay with the token; otherwise it's reported.</summary>
    public static async Task EmergencyDelayAsync(TimeSpan span, CancellationToken token)
    {
        var end = App.Current.Clock.RealNow + span.TotalSeconds;
        await Frames.Until(() => token.IsCancellationRequested || App.Current.Clock.RealNow >= end);
        if (!token.IsCancellationRequested)
            VireoLogger.LogError(string.Create(CultureInfo.InvariantCulture,
                $"Waited for {(int)span.TotalSeconds} seconds! We were expecting something, but waited too long for it to happen..."));
    }
}
