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
        var end = App.Current.Clock.RealNow + timeoutSeconds;
        var isInTime = true;
        try
        {
            await Frames.Until(() => condition() || !(isInTime = App.Current.Clock.RealNow < end));
        }
        catch (Exception exception)
        {
            VireoLogger.LogException(exception, "We can't decide whether to wait on");
        }
        if (!isInTime)
            VireoLogger.LogError(string.Create(CultureInfo.InvariantCulture,
                $"Waited for {(int)timeoutSeconds} seconds! We were expecting something, but waited too long for it to happen..."));
    }

    public static Task SafeWaitWhileAsync(Func<bool> condition, float timeoutSeconds = LongestWait) =>
        SafeWaitUntilAsync(() => !condition(), timeoutSeconds);
}
